using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>A meter that fills with one good placement after another, and pays at each stage.</summary>
public sealed class ComboMatchingFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<ComboMatchingManager>];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [new(HudPlaces.Top, Order: 20, new UITemplate<ComboMatchingUI>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new ComboMatchingDevMenuContent()];
}
