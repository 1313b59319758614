/*
 * Hands the game what the gallery consists of: its manager, its popups, the button for the level
 * and the window for the main menu. Managers come as factories and the rest as templates, so
 * nothing is built here.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery.Popups;
using Oskavel.Game.Rewards.Gallery.Window;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>The gallery, in which the player looks at what has been collected and takes its rewards.</summary>
public sealed class GalleryFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<AdvancedGalleryManager>];

    /// <summary>
    /// The cards open these popups by type. The skin is ignored, here as in the members below, so
    /// each skin gets the same templates.
    /// </summary>
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
        [new UITemplate<AdvancedGalleryUniqueTilePopup>(), new UITemplate<AdvancedGallerySuperTilePopup>()];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [new(HudPlaces.TopRightRest, Order: 0, new UITemplate<GalleryButton>())];

    public override IReadOnlyList<WindowPrefabConfig> Windows(UISetTypes skin) => [new(MainMenuStates.Gallery, new UITemplate<GalleryWindow>())];
}
