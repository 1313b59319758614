/*
 * Lists the tutorial steps about board effects as templates, with the timing and hole size that
 * differ from each step's defaults. The lessons on keys are chained by name: MainTutorialStep and
 * AdditionalTutorialStep hold the class name of another step, whose completion the waiting step
 * looks up in the tutorial controller. The templates build a step only when asked, and set these
 * values as it is created, since they are init-only.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

public static class BoardEffectLessons
{
    /// <summary>
    /// Hole for a lesson about one cell, in the units of FocusSize; lessons about a whole area take
    /// the larger one below.
    /// </summary>
    private const float CellHole = 0.3f;
    private const float AreaHole = 0.55f;

    /// <summary>The steps that are registered while the feature is on. Of several that could start, the earlier one does.</summary>
    public static IReadOnlyList<ITemplate<TutorialStep>> Steps =>
    [
        StepTemplate.Of(static () => new RewardCellsTutorialStep { FocusSize = CellHole }),
        StepTemplate.Of(static () => new FlagForLocksWithKeysEffectShowTutorial { FocusSize = AreaHole }),
        StepTemplate.Of(static () => new KeysForLocksShowTutorial
        {
            MainTutorialStep = nameof(FlagForLocksWithKeysEffectShowTutorial),
            FocusDelay = 0.2f,
            FocusSize = CellHole,
        }),
        StepTemplate.Of(static () => new FlagForLocksWithKeysEffectUnlockTutorial { FocusSize = AreaHole }),
        StepTemplate.Of(static () => new KeysForLocksShowAgainTutorial
        {
            MainTutorialStep = nameof(KeysForLocksShowTutorial),
            AdditionalTutorialStep = nameof(FlagForLocksWithKeysEffectUnlockTutorial),
            FocusDelay = 1.2f, // The collected key first flies to its lock.
            FocusSize = CellHole,
        }),
        StepTemplate.Of(static () => new FlagForLocksWithTurnsEffectShowTutorial { FocusSize = AreaHole }),
        StepTemplate.Of(static () => new FlagForLocksWithTurnsEffectUnlockTutorial { FocusSize = AreaHole }),
        StepTemplate.Of(static () => new SpreadingBlockTutorialStep { FocusSize = CellHole }),
        StepTemplate.Of<ThrowingSuperTileTutorialStep>(),
        StepTemplate.Of(static () => new ThrowBoardEffectTutorial { CloseMessageDelay = 0 }),
    ];
}
