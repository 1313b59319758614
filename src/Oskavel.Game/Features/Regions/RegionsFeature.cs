using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Regions;

/// <summary>Parts of the board that are opened with keys.</summary>
public sealed class RegionsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<RegionsManager>];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
    [
        new UITemplate<RegionUnlockForAdsPopup>(),
        new UITemplate<RegionUnlockConfirmPopup>(),
        new UITemplate<KeysForAdsPopup>(),
    ];
}
