namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>The sign of an area that opens after some turns.</summary>
public sealed class FlagForLocksTurnHexViewItem : FlagHexViewItem
{
    protected override float UnlockTime => MainViewConfig.FlagWithTurnsUnlockAnimationTime;

    protected override float AnimationLength => 1.1f;

    protected override float FlightShare => 0.7f;

    public override void SetCountLabel(int amount, int max, int last) => ShowCount(amount, last - amount);
}
