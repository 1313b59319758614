/*
 * Dresses the screen flag in its key group's colours and lock sprites, and turns key counts into
 * the keys still missing. The base class plays the animations by the three timing values given
 * here.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>The sign of an area that keys open.</summary>
public sealed class FlagForLocksHexViewItem : FlagHexViewItem
{
    public Image KeyImage { get; set; } = null!;

    public Image BorderImage { get; set; } = null!;

    public Image LockHook { get; set; } = null!;

    public Image LockBody { get; set; } = null!;

    protected override float UnlockTime => MainViewConfig.FlagWithKeysUnlockAnimationTime;

    protected override float AnimationLength => 1.5f;

    protected override float FlightShare => 0.75f;

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        if (effect is not FlagForLocksEffect flag)
            return;

        var colors = ConfigAssets.Get<ColorsConfig>();
        colors.Paint(flag.GetGroupId(), KeyImage, BorderImage);
        // A group without lock icons keeps the sprites that the item already has.
        if (colors.GetLock(flag.GetGroupId()) is { } icons)
            (LockBody.Sprite, LockHook.Sprite) = (Sprites.Get(icons.Body), Sprites.Get(icons.Hook));
    }

    /// <summary>
    /// Keys count up while the sign counts down: 3 of 5 keys, after 1, shows 2 left and a drop of
    /// 2.
    /// </summary>
    public override void SetCountLabel(int amount, int max, int last) => ShowCount(max - amount, amount - last);
}
