/*
 * Declares what talents add to the game: their manager, a tutorial step, an unlock card, a popup,
 * a HUD notice, a menu window, a developer page and validations. The properties and methods only
 * hand out templates, factories or new page objects, and they build a new list at each call, so
 * nothing is shared between callers. The skin argument changes nothing here.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features.Talents.Views;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Unlocks;

namespace Oskavel.Game.Features.Talents;

/// <summary>Permanent upgrades that the player buys with coins between levels.</summary>
public sealed class TalentsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<PerkManager>];

    public override IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps => [StepTemplate.Of<GetFirstPerkTutorialStep>()];

    public override IReadOnlyList<ITemplate<BaseUnlockStateUI>> UnlockCards => [new UITemplate<PerkUnlockStateUI>()];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<PerksPopup>()];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) =>
        [new(HudPlaces.Notice, Order: 40, new UITemplate<PerksTriggeredUIContemporary>())];

    /// <summary>
    /// The skins get the same window entry, tied to the Talents state of the main menu.
    /// </summary>
    public override IReadOnlyList<WindowPrefabConfig> Windows(UISetTypes skin) => [new(MainMenuStates.Talents, new UITemplate<TalentsWindow>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new TalentsDevMenuContent()];

    public override IReadOnlyList<ValidationBase> CreateValidations() => [new PerksValidation()];
}
