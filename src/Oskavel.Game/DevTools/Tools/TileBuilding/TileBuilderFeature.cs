using Oskavel.Engine.Scenes;
using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>The developer's tool for composing single tiles and saving their pictures.</summary>
public sealed class TileBuilderFeature : Feature
{
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<TileBuilderPopup>()];
}
