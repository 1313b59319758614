using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>Lets the player of the running level choose among bonuses.</summary>
public static class BonusOffer
{
    private const string InterstitialPlace = "ad_interstitial_bonus";
    private const string PaidKey = "BonusesPaid";

    /// <summary>
    /// The picks after the first one that are paid for, until their bonuses are applied. The program may be closed before: then they
    /// cost nothing in the next offer of the level, with which they are kept.
    /// </summary>
    public static int PaidPicks
    {
        get => int.TryParse(Session?.GetCustomData().GetValueOrDefault(PaidKey), out int picks) ? picks : 0;
        set => Session?.SetCustomData(PaidKey, $"{value}");
    }

    private static Session? Session => Runtime.Current.World.Require<GameManager>().Session.Value;

    /// <summary>
    /// Opens the selection after a delay, once nothing else needs the player: no popup, no lesson and no loading screen. Returns the
    /// bonuses in the order of their picking, for the caller to apply; an empty list when the level has ended or was left, or the owner
    /// was switched off.
    /// </summary>
    /// <param name="draw">Called right before the popup opens.</param>
    public static async Task<IReadOnlyList<Bonus>> AskAsync(IToggleManager owner, float delay, Func<IReadOnlyList<Bonus>> draw)
    {
        World world = Runtime.Current.World;
        var game = world.Require<GameManager>();
        var popups = world.Require<PopupManager>();
        var lessons = world.Require<TutorialController>();
        var monetization = world.Require<MonetizationManager>();
        Session? session = game.Session.Value;

        await Wait.Seconds(delay);
        await Wait.Until(() => !IsWanted() || (!popups.IsBusy && lessons.CurrentStep.Value == null && !IsBeingLeft()));
        if (!IsWanted() || draw() is not { Count: > 0 } bonuses)
            return [];

        var args = new BonusSelectionPopupArgs(bonuses, QuendleExt.GetQuendleGameConfig().ads_bonuses_max_count);
        var opening = popups.OpenWithDataAndResult<BonusSelectionPopupBase, BonusSelectionPopupArgs, BonusSelectionPopupResult?>(args);
        if (opening == null || await opening.WaitForResult() is not { } result)
            return [];

        if (IsWanted() && result.NeedInterstitial && monetization.CanShowInterstitial(InterstitialPlace))
            await monetization.ShowInterstitialAsync(InterstitialPlace);
        if (!IsWanted())
            return [];

        int had = Math.Min(PaidPicks, result.BonusIds.Count - 1);
        if (had > 0)
            PaidPicks -= had;
        return [.. result.BonusIds.Select(index => bonuses[index])];

        bool IsBeingLeft() => LoadingManager.Instance.InProgress.Value || game.GameState.Value != GameStates.Game;
        bool IsWanted() => game.Alive() && owner.IsEnabled() && session == game.Session.Value && session?.State.Value == Session.States.Game;
    }
}
