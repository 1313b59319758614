/*
 * Adds a toggle and a button for the tutorial to the developer menu. Switching the toggle off also
 * runs ReleaseEverything, which completes the running step and then resets controls that lessons
 * can change. The button completes only the current step, and the controller stays on.
 */
using Oskavel.Game.Board.Grid;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tutorial;

/// <summary>Skips the running lesson, or switches all lessons off.</summary>
public sealed class TutorialDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Tutorial";

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<TutorialController>("Enable Tutorial", TabName, isOn =>
        {
            if (!isOn)
                ReleaseEverything(Require<TutorialController>());
        });
        // The step is looked up at the click, not when the menu is built; between steps the click
        // does nothing.
        _devMenu.CreateButton("Complete Current Step", () => FindEnabled<TutorialController>()?.CurrentStep.Value?.CompleteStep(), TabName);
    }

    /// <summary>Undoes whatever a step may have locked or hidden for the steps after it, which will not come.</summary>
    private static void ReleaseEverything(TutorialController tutorial)
    {
        // Completed first, so that the resets below have the last word over what the step changes
        // while it ends.
        tutorial.CurrentStep.Value?.CompleteStep();
        // Blockers are removed by their owner, so the controller itself is passed as the key.
        FindObjectOfType<ScoreManager>()?.RemoveBlocker(tutorial);
        // Each manager may be absent from the scene, in which case its resets are skipped.
        if (FindObjectOfType<InputManager>() is { } input)
        {
            input.SetZoomEnabled(true);
            input.SetDragEnabled(true);
            input.SetRotationEnabled(true);
        }

        FindObjectOfType<GridBehaviour>()?.UpdateAllBoundCells();
        tutorial.SetCancelButtonDisabled(false);
        if (FindObjectOfType<UIManager>() is { } ui)
        {
            foreach (SkillTypes skill in (SkillTypes[])[SkillTypes.Stash, SkillTypes.Eraser, SkillTypes.Hint])
                ui.SetSkillVisible(skill, true);
            ui.SetSettingsButtonIsVisible(true);
            ui.SetBonusViewIsVisible(true);
        }
    }
}
