using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>The collectable things, and the rooms in which their previews are drawn.</summary>
public sealed class GalleryFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<AdvancedGalleryManager>];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
        [new UITemplate<AdvancedGalleryUniqueTilePopup>(), new UITemplate<AdvancedGallerySuperTilePopup>()];
}
