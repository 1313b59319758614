using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;

namespace Oskavel.Game.Levels.Goals.Lessons;

/// <summary>A lesson about a kind of goal.</summary>
public abstract class GoalTutorialStep<TGoal> : TutorialStep
    where TGoal : BaseGoal
{
    /// <summary>Seconds before a message can be dismissed.</summary>
    private const float DefaultTutorialDelay = 2;

    [Peer] protected GoalsManager _goalsManager = null!;

    /// <summary>Null in a skin without one.</summary>
    protected GoalsPanelUI? _goalsPanelUI;

    private IDisposable? _goalPulse;

    /// <summary>The level's first goal of the kind, or null.</summary>
    protected TGoal? Goal => _goalsManager.Goals.OfType<TGoal>().FirstOrDefault();

    protected BiomeTypes Biome => _gameManager.Session.Value!.Biome.Value;

    protected override void OnWake()
    {
        base.OnWake();
        _goalsPanelUI = Runtime.Current.World.Find<GoalsPanelUI>(includeInactive: true);
    }

    protected override void OnStepStopped()
    {
        EndHighlight();
        base.OnStepStopped();
    }

    /// <summary>Darkens the screen around the goal's item in the panel, whose picture pulses.</summary>
    protected void HighlightGoal()
    {
        if (_goalsPanelUI?.GetGoalItemUITransform(Goal!.GoalType) is not { } icon)
            return;

        _goalPulse = GoalsPanelUI.Pulse(icon);
        Highlight((UiNode)icon.Parent!);
    }

    private void EndHighlight()
    {
        HideBlackout();
        _goalPulse?.Dispose();
    }

    /// <param name="then">Called when the player dismisses the message.</param>
    protected void Explain(string code, string[] arguments, Action then, TextBoxPosition position = TextBoxPosition.Down) =>
        GetTextBox().Show(Localization.Format(code, arguments), position, then, DefaultTutorialDelay);
}
