namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Turns the view while it is held.</summary>
public sealed class RotateButton : HeldButton
{
    public required RotateButtonsUI RotateButtonsUI { get; init; }

    /// <summary>Degrees in a frame.</summary>
    public float RotationStep { get; init; }

    protected override void Step() => RotateButtonsUI.RotationChange(RotationStep);
}
