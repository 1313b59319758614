using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Screens;

/// <summary>A question to the player, in texts that are translated already.</summary>
public sealed class ConfirmPopupArgs
{
    /// <summary>Whether there is a "no" button.</summary>
    public bool IsCancelable { get; init; }

    /// <summary>"Yes" gives up what the player has built. Then "no" is the button that stands out.</summary>
    public bool GivesUpLand { get; init; }

    public string TittleText { get; init; } = "";
    public string MessageText { get; init; } = "";
    public string AdditionalMessageText { get; init; } = "";
    public string OkButtonText { get; init; } = "";
    public string CancelButtonText { get; init; } = "";
    public Sprite? IconSprite { get; init; }
}
