using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.NavMeshQuests.Goal;
using Oskavel.Game.Features.NavMeshQuests.Lessons;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Framework.Tooltips;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>
/// A pointer to an actor or a target. It makes way for a tooltip on its place, for the pointer that says it is blocked, and for lessons that
/// show what it stands on.
/// </summary>
public abstract class NavMeshQuestPointerBase(TargetPointerBase.DisplayTypes displayType) : TargetPointerBase(displayType)
{
    protected static readonly Curve ScaleFromHeight = Curve.Straight((15, 1), (40, 0.7f));

    private WorldTooltipUI? _tooltips;
    private TutorialController? _lessons;
    private SceneObject _followed = null!;
    private HexCoord _place;

    /// <summary>False hides it.</summary>
    protected bool IsWanted
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    protected virtual bool ShowsWhileBlocked => false;

    protected NavMeshQuestController Controller { get; private set; } = null!;

    protected Model Model => Controller.Model;

    /// <summary>The place above which it lies. Actors leave their homes.</summary>
    protected HexCoord PlaceOfFollowed => HexCoordExt.GridPosFromWorld(_followed.Position);

    /// <summary>The hand's current tile, which may be null.</summary>
    protected static Observable<HexCoverData?> CurrentTile => Runtime.Current.World.Require<TilesHand>().CurrentTile;

    public virtual void FocusOnQuest()
    {
        if (!_followed.Alive())
            return;

        var gameManager = Runtime.Current.World.Require<GameManager>();
        gameManager.CancelGameHexManipulation();
        gameManager.SetFocusPosition(_followed.Position);
    }

    protected static NavMeshQuestGoalConfig.NavMeshQuestGoalConfigItem IconsOf(CoverTypes cover) =>
        ConfigAssets.Get<NavMeshQuestGoalConfig>().GetConfigForCoverType(cover);

    /// <summary>Whether the hand's current tile has a cover. An empty hand publishes nothing.</summary>
    protected static Observable<bool> HandHas(CoverTypes cover) => CurrentTile.WhereNotNull().Select(tile => tile.CoverCount(cover) > 0);

    /// <param name="place">A target's place, or an actor's home.</param>
    protected void Follow(SceneObject followed, HexCoord place)
    {
        World world = Runtime.Current.World;
        (_followed, _place) = (followed, place);
        Controller = world.Require<NavMeshQuestManager>().Controller.Value!;
        _tooltips = world.Find<WorldTooltipUI>(includeInactive: true);

        Observable.Merge(Controller.BlockedEntities.Added.AsUnitObservable(), Controller.BlockedEntities.Removed.AsUnitObservable())
            .Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
        if (_tooltips?.WorldTooltips is { } tooltips)
        {
            Observable.Merge(tooltips.Added.AsUnitObservable(), tooltips.Removed.AsUnitObservable(), tooltips.Cleared)
                .Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
        }

        _lessons = world.Find<TutorialController>();
        _lessons?.CurrentStep.Subscribe(_ => Refresh()).AddTo(_compositeDisposable);

        Refresh();
    }

    /// <summary>Builds a pin that brings the camera to what it points at when it is tapped, and returns its icon.</summary>
    protected Image AddFocusPin(string icon, Color rim)
    {
        Image face = AddPin(rim: rim);
        face.TakesHits = true;
        face.Node.Add<Button>().Clicked.Subscribe(_ => FocusOnQuest());
        return face.Node.AddIcon(icon, 46);
    }

    private void Refresh() => IsVisible =
        IsWanted
        && (ShowsWhileBlocked || !Controller.BlockedEntities.Contains(_place))
        && _tooltips?.WorldTooltips.ContainsKey(PlaceOfFollowed) != true
        && _lessons?.CurrentStep.Value is not NavMeshQuestTutorialStep;
}
