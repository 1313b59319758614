/*
 * Starts a first level in which the bonus feature is on and the balance is written by the test. A
 * test calls Start once, then OpenOffer to get a popup, and steps the game with Wait. The game
 * itself exists from construction, but the session behind Tiles and Stars is there only after
 * Start.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Features.Bonuses;

/// <summary>A level with bonuses switched on, whose offers come from a balance of the test's choice.</summary>
public abstract class BonusFixture : IDisposable
{
    /// <summary>Three bonuses, so every offer lists them in this order: 3 tiles, 4 stars, 2 tiles of forest.</summary>
    protected const string ThreeGifts = """
        [{ 'BonusType': 'GiveTiles', 'Tiles': 3 }, { 'BonusType': 'GiveStars', 'Count': 4, 'MaxCount': 1 },
         { 'BonusType': 'GiveTilesOfType', 'CoverType': 'Forest', 'TilesCountRange': { 'X': 2, 'Y': 2 } }]
        """;

    protected TestGame Game { get; } = new();
    protected World World => Game.Runtime.World;
    protected BonusManager Bonuses => World.Require<BonusManager>();
    protected GameManager Manager => World.Require<GameManager>();
    protected PopupManager Popups => World.Require<PopupManager>();
    /// <summary>
    /// Null when no popup is on top, and also when the one on top is of another kind.
    /// </summary>
    protected BonusSelectionPopupBase? Popup => Popups.GetTopContext()?.GetView() as BonusSelectionPopupBase;
    protected int Tiles => Manager.Session.Value!.GetResourceCount(SessionResourceTypes.Tiles);
    protected int Stars => Manager.Session.Value!.GetResourceCount(SessionResourceTypes.Stars);
    protected (int Id, int Count)[] Used => [.. Bonuses.UsedBonuses.Select(info => (info.Id, info.UsedCount))];

    public void Dispose() => Game.Dispose();

    protected void Start(
        string balance = ThreeGifts, UISetTypes skin = UISetTypes.Contemporary, string settings = "", Action<Preferences>? stored = null)
    {
        // The balance is JSON inside a JSON string. Each ' therefore becomes \" and line breaks
        // become spaces, so a balance cannot contain an apostrophe of its own.
        string text = balance.ReplaceLineEndings(" ").Replace("'", "\\\"");
        Game.StartFirstLevel(
            StartConditions.InSkin(skin, $""" "game_feature_bonuses_enabled": 1, "bonus_balance": "{text}", {settings} """) with { Stored = stored });
    }

    /// <summary>Returns the offer's task once its popup is at rest.</summary>
    protected Task OpenOffer()
    {
        // The task ends with the offer, so it is handed back unfinished. Awaiting it here would
        // block, as only steps of the game move it on.
        Task offer = Bonuses.BonusSelection();
        Game.StepUntil(() => Popup != null, 0.1f);
        Wait(0.5f);
        return offer;
    }

    protected void Wait(float seconds) => Game.Step((int)(seconds * 10), 0.1f);
}
