using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>Shows at the edge of the screen which key lies beyond it.</summary>
public sealed class KeyTargetPointerOffScreen() : TargetPointerBase(DisplayTypes.OffScreen)
{
    private Image _key = null!;

    public void SetGroup(int groupId) => _key.Sprite = ConfigAssets.Get<ColorsConfig>().GetKey(groupId) ?? _key.Sprite;

    protected override void Build(UiNode root) => _key = AddPin(diameter: 64, Color.Parse("8D98A3")).Node.AddIcon("key", 42);
}
