/*
 * Shows an amount of keys on the board, with a key model picked by the effect's group.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Items;

public sealed class KeysForLocksHexViewItem3d : CountedHexViewItem
{
    private MeshRenderer? _key;

    public required SceneObject KeyRoot { get; init; }

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        IReadOnlyList<ITemplate<MeshRenderer>> models = ConfigAssets.Get<ColorsConfig>().KeyPrefabs;
        if (effect is not IGroupedBoardEffect keys || models.Count == 0)
            return;

        // A pooled item still holds the key of its last effect, which would otherwise stay beside
        // the new one.
        _key?.Object.Destroy();
        // The index wraps round, so with 3 models group 4 uses index 1.
        _key = models[MathExt.NormalizeCycledIndex(keys.GetGroupId(), models.Count)].Create(KeyRoot);
    }
}
