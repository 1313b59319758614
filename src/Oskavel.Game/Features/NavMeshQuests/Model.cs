/*
 * Holds the actors and targets of a level, keyed by place, and tells listeners how they change.
 * FromSaveData empties both maps, adds copies of the saved records by the same path as single
 * additions, and then raises the ready stream; ToSaveData goes the other way. MarkTargetCompleted
 * drives progress: it marks a target, raises its completion, and then checks whether its whole
 * cover is done. Reached targets stay in the map, so a caller that wants only open ones must look
 * at Reached.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>The actors and targets of a level, by their places. It keeps copies of the records that it is filled from.</summary>
public sealed class Model : IDisposable
{
    private readonly ReactiveMap<HexCoord, NavMeshQuestActorHex> _actors = new();
    private readonly ReactiveMap<HexCoord, NavMeshQuestTargetHex> _targets = new();
    private readonly EventStream<NavMeshQuestActorHex> _onActorCreated = new();
    private readonly EventStream<NavMeshQuestTargetHex> _onTargetCreated = new();
    private readonly EventStream<Unit> _onModelReady = new();
    private readonly EventStream<Unit> _onModelCleared = new();
    private readonly EventStream<NavMeshQuestTargetHex> _onTargetCompleted = new();
    private readonly EventStream<NavMeshQuestActorHex> _allActorsTargetsReached = new();

    /// <summary>By the places where their ways begin.</summary>
    public IReadOnlyReactiveMap<HexCoord, NavMeshQuestActorHex> Actors => _actors;

    public IReadOnlyReactiveMap<HexCoord, NavMeshQuestTargetHex> Targets => _targets;

    public Observable<NavMeshQuestActorHex> OnActorCreatedAsObservable => _onActorCreated;
    public Observable<NavMeshQuestTargetHex> OnTargetCreatedAsObservable => _onTargetCreated;

    /// <summary>Raised at the end of <see cref="FromSaveData"/>.</summary>
    public Observable<Unit> OnModelReadyAsObservable => _onModelReady;

    /// <summary>
    /// Also raised by FromSaveData, before the first new record is added.
    /// </summary>
    public Observable<Unit> OnModelClearedAsObservable => _onModelCleared;
    public Observable<NavMeshQuestTargetHex> OnTargetCompletedAsObservable => _onTargetCompleted;

    /// <summary>Raised with the first actor of a cover, when the last target of that cover is reached.</summary>
    public Observable<NavMeshQuestActorHex> AllActorsTargetsReached => _allActorsTargetsReached;

    public void Clear()
    {
        _actors.Clear();
        _targets.Clear();
        // Raised last, so that listeners find both maps already empty.
        _onModelCleared.Raise(Unit.Default);
    }

    public void CreateActorHex(HexCoord coord, CoverTypes coverType) => CreateActorHex(coord, new NavMeshQuestActorHex(coord, coverType));

    public void CreateActorHex(HexCoord coord, NavMeshQuestActorHex record) => Add(_actors, coord, record, _onActorCreated);

    public void CreateTargetHex(HexCoord coord, CoverTypes coverType) =>
        CreateTargetHex(coord, new NavMeshQuestTargetHex(coord, coverType, reached: false));

    public void CreateTargetHex(HexCoord coord, NavMeshQuestTargetHex record) => Add(_targets, coord, record, _onTargetCreated);

    /// <summary>
    /// Raises none of the streams declared above, so a listener to those does not hear of a
    /// removal.
    /// </summary>
    public void ClearActorHex(HexCoord coord) => _actors.Remove(coord);

    public void ClearTargetHex(HexCoord coord) => _targets.Remove(coord);

    /// <summary>
    /// A null list counts as empty, and OfType drops null entries. Of two saved actors with the
    /// same place only the first is kept, and likewise for targets.
    /// </summary>
    public void FromSaveData(SaveData saveData)
    {
        Clear();
        // Actors come before targets, so a listener to OnActorCreatedAsObservable finds no target
        // of the new level yet. Code that needs both waits for OnModelReadyAsObservable.
        foreach (NavMeshQuestActorHex actor in saveData.ActorHexes?.OfType<NavMeshQuestActorHex>() ?? [])
            CreateActorHex(actor.HexCoord, actor.Copy());
        foreach (NavMeshQuestTargetHex target in saveData.TargetHexes?.OfType<NavMeshQuestTargetHex>() ?? [])
            CreateTargetHex(target.HexCoord, target.Copy());
        _onModelReady.Raise(Unit.Default);
    }

    /// <summary>
    /// Copies, because live records go on changing: an actor's NavMeshAgentHex is rewritten during
    /// play, and that must not alter a save already taken.
    /// </summary>
    public SaveData ToSaveData() => new()
    {
        ActorHexes = [.. _actors.Values.Select(static actor => actor.Copy())],
        TargetHexes = [.. _targets.Values.Select(static target => target.Copy())],
    };

    /// <summary>
    /// A reached target still counts, and an actor counts at its home, wherever it stands now.
    /// </summary>
    public bool IsAnyEntityInCoord(HexCoord coord) => _targets.ContainsKey(coord) || _actors.ContainsKey(coord);

    public NavMeshQuestActorHex? GetActorAtPos(HexCoord coord) => _actors.TryGetValue(coord, out NavMeshQuestActorHex? actor) ? actor : null;

    public NavMeshQuestTargetHex? GetTargetAtPos(HexCoord coord) => _targets.TryGetValue(coord, out NavMeshQuestTargetHex? target) ? target : null;

    public NavMeshQuestActorHex? GetActorWithCoverType(CoverTypes coverType) => _actors.Values.FirstOrDefault(actor => actor.CoverType == coverType);

    /// <summary>
    /// A new list, so the model may change while a caller goes through it. Reached targets are
    /// included.
    /// </summary>
    public List<NavMeshQuestTargetHex> GetTargetsForCoverType(CoverTypes coverType) =>
        [.. _targets.Values.Where(target => target.CoverType == coverType)];

    /// <summary>Also true when the actor's cover has no target.</summary>
    public bool AreAllActorTargetsReached(NavMeshQuestActorHex actor) =>
        _targets.Values.All(target => target.Reached || target.CoverType != actor.CoverType);

    /// <summary>Does nothing where there is no target, or one that is already reached.</summary>
    public void MarkTargetCompleted(HexCoord coord)
    {
        if (GetTargetAtPos(coord) is not { Reached: false } target)
            return;

        // Marked before anything is raised, because the check at the end reads Reached. With an
        // actor and two open water targets, the first completion raises only
        // OnTargetCompletedAsObservable; the second raises AllActorsTargetsReached as well.
        target.ReachTarget();
        SoundManager.Instance.PlaySound(SoundPlacements.SHIP_TARGET_SAVED);
        _onTargetCompleted.Raise(target);
        CheckAllActorTargetsCompleted(target);
    }

    /// <summary>
    /// Raises nothing for a cover without an actor. It does not remember earlier raises, so another
    /// call for a finished cover raises the stream again.
    /// </summary>
    public void CheckAllActorTargetsCompleted(NavMeshQuestTargetHex target)
    {
        if (GetActorWithCoverType(target.CoverType) is { } actor && AreAllActorTargetsReached(actor))
            _allActorsTargetsReached.Raise(actor);
    }

    public void Dispose()
    {
        _actors.Dispose();
        _targets.Dispose();
    }

    private static void Add<T>(ReactiveMap<HexCoord, T> records, HexCoord coord, T record, EventStream<T> onCreated)
    {
        // The first record at a place wins. A second one is logged and dropped, and its creation
        // is not raised.
        if (records.ContainsKey(coord))
        {
            Log.Error($"Hex {coord} Exists!!!");
            return;
        }

        // Stored before raising, so that a listener can already look the record up by its place.
        records[coord] = record;
        onCreated.Raise(record);
    }
}
