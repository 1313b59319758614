/*
 * Lists what the skills add to the game: managers, tutorial steps, unlock cards, the popup, the
 * HUD panel and developer tools. It holds no state and runs no skill logic; it hands out
 * factories, templates and new helper objects. SkillsManager does the work in a level, and the
 * other entries build on it.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features.Skills.Lessons;
using Oskavel.Game.Features.Skills.Recharge;
using Oskavel.Game.Features.Skills.Views;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Unlocks;

namespace Oskavel.Game.Features.Skills;

/// <summary>The hint, the eraser, the stash and the chameleon, which the player uses during a level.</summary>
public sealed class SkillsFeature : Feature
{
    /// <summary>
    /// These are factories, so reading the list creates no manager.
    /// </summary>
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<SkillsManager>, ManagerObject.Of<EraseIndicator>];

    // ShowEraserTutorialStep and ShowStashTutorialStep are not listed: they hide their skill's button until the player is in trouble.
    public override IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps =>
    [
        StepTemplate.Of<HintTutorialStep>(),
        StepTemplate.Of<EraserAlterTutorialStep>(),
        StepTemplate.Of<StashAlterTutorialStep>(),
        StepTemplate.Of<UseStashTutorialStep>(),
        StepTemplate.Of<ChameleonBoosterIntroduceTutorialStep>(),
    ];

    public override IReadOnlyList<ITemplate<BaseUnlockStateUI>> UnlockCards => [new UITemplate<SkillUnlockStateUI>()];

    /// <summary>
    /// The skin is ignored, so each gets the same popup. SkillsManager opens it by its type when a
    /// skill is offered.
    /// </summary>
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<AddSkillPopup>()];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) =>
        [new(HudPlaces.BottomRight, Order: 10, new UITemplate<SkillsUIPanel>()) { KeepsRoom = true }];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new SkillsDevMenuContent()];

    /// <summary>
    /// These moves also carry the bot's answer to AddSkillPopup, which it needs to get past a
    /// recharge offer.
    /// </summary>
    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new SkillsBotMoves()];

    public override IReadOnlyList<ValidationBase> CreateValidations() => [new SkillsValidation()];
}
