/*
 * Registers what boosters add to the game: their manager, two tutorial steps, the popup and the
 * HUD button. The popup and the button each have two templates, and the UI skin passed in picks
 * one.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Boosters.Views;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Boosters;

/// <summary>The bonuses that stay active for the rest of a level, and the button that lists them.</summary>
public sealed class BoostersFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<BoosterManager>];

    public override IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps =>
        [StepTemplate.Of<RotationDisableTileFocusTutorialStep>(), StepTemplate.Of<OddTileTutorialStep>()];

    /// <summary>
    /// Only the Classic skin gets the classic popup; every other skin falls to the contemporary
    /// one, as with the button below.
    /// </summary>
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
        [skin == UISetTypes.Classic ? new UITemplate<BonusViewPopup>() : new UITemplate<BonusViewPopupContemporary>()];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) =>
    [
        new(HudPlaces.Left, Order: 20, skin == UISetTypes.Classic ? new UITemplate<BonusViewButton>() : new UITemplate<BonusViewButtonContemporary>()),
    ];
}
