using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>Popups that give something for an advertisement.</summary>
public abstract partial class Popup
{
    /// <summary>
    /// Shows the button that declines the offer, a while after the offer. After an advertisement without reward it comes as late again,
    /// because it may lie where the player has just closed that advertisement.
    /// </summary>
    protected readonly DelayedButton _wayOut = new();

    /// <summary>True while an advertisement started here is running; until it ends, nothing here can be pressed.</summary>
    internal bool IsWatching { get; private set; }

    /// <summary>Shows a rewarded advertisement.</summary>
    /// <returns>Whether it was watched; null when the popup has been closed meanwhile.</returns>
    protected async Task<bool?> WatchAsync(string place)
    {
        if (IsWatching || !IsOpen)
            return null;

        Context opening = Context!;
        Button[] buttons = [.. Object.GetAllInChildren<Button>().Where(button => button.IsInteractable)];
        Lock(true);
        try
        {
            bool isWatched = await Runtime.Current.World.Require<MonetizationManager>().GetRewardedAsync(place);
            if (Context != opening || !IsOpen)
                return null;

            if (!isWatched)
                _wayOut.Restart();
            return isWatched;
        }
        finally
        {
            Lock(false);
            foreach (RewardedHandler handler in Object.GetAllInChildren<RewardedHandler>())
                handler.CheckPlacement();
        }

        void Lock(bool isLocked)
        {
            IsWatching = isLocked;
            foreach (Button button in buttons)
                button.IsInteractable = !isLocked;
        }
    }
}
