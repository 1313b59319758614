using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Lessons;

/// <summary>A lesson about travellers: it holds the view on some places, and a second later lights them up and speaks.</summary>
public abstract class NavMeshQuestTutorialStep : TutorialStep
{
    protected const float Delay = 1;

    /// <summary>Between the middle of a lit place and the edge of the light, in interface units. A lighthouse stands taller than its tile.</summary>
    private const float Margin = 108;

    private GoalsPanelUI? _goals;

    protected Model Model { get; private set; } = null!;

    /// <summary>The view looks at their middle.</summary>
    protected abstract IReadOnlyList<HexCoord> LitPlaces { get; }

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
        IReadOnlyList<HexCoord> places = LitPlaces;
        _gameManager.SetFocusPosition(HexCoordExt.MiddleOf(places));
        Switches.SetFocusMovable(false);
        SetUiElements(false);
        _goals = Runtime.Current.World.Find<GoalsPanelUI>();
        After(Delay, () => LightAndSpeak(places));

        // A quick player has put the tile down by then, and hears at once what it is for.
        _gridBehaviour.CurrentGameHex.WhereNotNull().Take(1).Where(_ => !HasSpoken).Subscribe(_ => Speak()).AddTo(_runDisposable);
    }

    protected abstract void Speak();

    /// <summary>Asks to start in the frame after each value, when the placement that raised it is over.</summary>
    protected void StartAfter<T>(Observable<T> stream) => StartOn(stream.Where(_ => Model.Targets.Count > 0).DelayFrame(1, StreamTime.AfterHooks));

    /// <summary>At the beginning of a level its goals explain themselves first.</summary>
    private void LightAndSpeak(IReadOnlyList<HexCoord> places)
    {
        if (HasSpoken)
            return;

        if (_goals.Alive() && _goals.IsPresenting)
        {
            After(Delay / 4, () => LightAndSpeak(places));
            return;
        }

        Highlight(places, Margin);
        Speak();
    }
}
