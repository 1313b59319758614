using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Lessons;

/// <summary>A lesson about travellers: it holds the view on one place, and a second later lights that place up and speaks.</summary>
public abstract class NavMeshQuestTutorialStep : TutorialStep
{
    protected const float Delay = 1;

    private const float HoleSize = 0.25f;

    protected Model Model { get; private set; } = null!;

    protected abstract HexCoord FocusHex { get; }

    /// <summary>A lesson does not take away a tile that the player has put down; it waits.</summary>
    public override bool CanStartStep() => IsPlaying && _gridBehaviour.CurrentGameHex.Value == null;

    protected override void OnInitializeStep()
    {
        Model = Runtime.Current.World.Require<NavMeshQuestManager>().Controller.Value!.Model;
        StartAfter(_gridBehaviour.CurrentGameHex);
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _gameManager.SetFocusPosition(FocusHex.WorldPosition());
        Switches.SetFocusMovable(false);
        SetUiElements(false);
        After(Delay, () =>
        {
            if (_gridBehaviour.CurrentGameHex.Value == null)
                Highlight(OverWorld(FocusHex.WorldPosition()), HoleSize);
            Speak();
        });
    }

    protected abstract void Speak();

    /// <summary>Asks to start in the frame after each value, when the placement that raised it is over.</summary>
    protected void StartAfter<T>(Observable<T> stream) => StartOn(stream.Where(_ => Model.Targets.Count > 0).DelayFrame(1, StreamTime.AfterHooks));
}
