/*
 * Shows an amount of keys, with the key and border images painted for the effect's group.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Items;

public sealed class KeysForLocksHexViewItem : CountedHexViewItem
{
    public required Image KeyImage { get; init; }

    public required Image BorderImage { get; init; }

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        // An effect without a group leaves both images as they were.
        if (effect is IGroupedBoardEffect keys)
            ConfigAssets.Get<ColorsConfig>().Paint(keys.GetGroupId(), KeyImage, BorderImage);
    }
}
