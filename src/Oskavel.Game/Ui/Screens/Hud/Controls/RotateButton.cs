namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>Turns the view while it is held.</summary>
public sealed class RotateButton : HeldButton
{
    public required RotateButtonsUI RotateButtonsUI { get; init; }

    /// <summary>In degrees.</summary>
    public float RotationStep { get; init; }

    protected override void Step(float steps) => RotateButtonsUI.RotationChange(RotationStep * steps);
}
