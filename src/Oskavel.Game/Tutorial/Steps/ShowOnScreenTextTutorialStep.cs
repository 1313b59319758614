using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Shows one line over the game for a moment.</summary>
public sealed class ShowOnScreenTextTutorialStep : TutorialStep
{
    /// <summary>The player's progress at which it applies.</summary>
    public int Progress { get; init; }

    /// <summary>The number of hexes on the board at which it applies; a pending one counts.</summary>
    public int HexCount { get; init; }

    /// <summary>The text itself, not a code.</summary>
    public string Text { get; init; } = "";

    public float Duration { get; init; } = 1;

    public override bool CanStartStep() => IsPlaying && GameModel.Progress == Progress && _gridBehaviour.GameHexes.Count == HexCount;

    protected override void OnInitializeStep() => StartOn(_gameManager.CreateMode.Where(static mode => mode == CreateModes.None));

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Runtime.Current.World.Find<OnScreenTextDisplayManager>()?.Show(Text, Duration);
        After(Duration, CompleteStep);
    }
}
