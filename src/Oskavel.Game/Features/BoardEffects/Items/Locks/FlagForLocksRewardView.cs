using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>One kind of reward in the list of a locked area.</summary>
public sealed class FlagForLocksRewardView : PoolableObject
{
    public required Image Image { get; init; }

    public required Label Text { get; init; }

    public void SetCount(int count) => Text.Text = $"{count}";

    public void SetSprite(Sprite sprite) => Image.Sprite = sprite;
}
