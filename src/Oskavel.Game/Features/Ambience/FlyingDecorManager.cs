/*
 * Keeps decor flying over the level while the game state is Game. OnWake follows the grid bounds,
 * the session, the game state and the zoom. Entering Game starts one repeating timer for each
 * spawn group plus a sweep that calls TryDespawn. Spawn places decor on a circle around the level,
 * wide enough for both the level and the camera's view, and heads it across the centre. Spawned
 * instances stay in _decors until Kill hands them back to the pool.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Features.Ambience;

/// <summary>
/// Sends birds and balloons across the level while it is played, and takes each back once it has passed the board and left the
/// picture.
/// </summary>
public sealed class FlyingDecorManager : ManagerBase<FlyingDecorManagerConfig>
{
    private const float DespawnInterval = 0.1f;
    private const float ViewportMargin = 0.2f;

    private readonly List<FlyingDecor> _decors = [];
    private readonly CompositeDisposable _spawnTimers = new();
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private GameManager _gameManager = null!;
    /// <summary>
    /// Set in OnWake only when the config is enabled, so the sight test and the camera measurement
    /// need an enabled manager.
    /// </summary>
    private Camera _camera = null!;
    private IDisposable? _despawnTimer;
    private BiomeTypes _biome;
    private Vector3 _levelCenter;
    private float _levelRadius;
    private float _cameraRadius;

    /// <summary>Those that fly now, the oldest first.</summary>
    public IReadOnlyList<FlyingDecor> Decors => _decors;

    /// <summary>Tops one kind up to its maximum.</summary>
    public void TryToSpawn(FlyingDecorConfig config)
    {
        if (Config.GetDecorPrefab(config.DecorId) is not { } template)
            return;

        // Counts down from the maximum by those already flying: with a MaxCount of 3 and one in
        // the air, two are spawned. A result of zero or less spawns none.
        int missing = config.MaxCount;
        foreach (FlyingDecor decor in _decors)
            missing -= decor.Id == config.DecorId ? 1 : 0;
        for (int i = 0; i < missing; i++)
            Spawn(template, config.DecorId);
    }

    public void Spawn(ITemplate<PoolableObject> template, string decorId)
    {
        if (Pool.Instance.CreateObject(template, Object) is not FlyingDecor decor)
            return;

        // One angle gives both start and heading, so the path runs through the level centre. At
        // angle 0 the heading is +z; with radii of 10 and 15 the start lies 25 units from the
        // centre towards -z.
        float angle = GlobalRandom.Range(0, MathF.Tau);
        decor.Init(decorId, StartPointForAngle(angle), DirectionOf(angle));
        _decors.Add(decor);
    }

    /// <param name="angle">The heading in radians, from z towards x.</param>
    public Vector3 StartPointForAngle(float angle) => _levelCenter - DirectionOf(angle) * (_levelRadius + _cameraRadius);

    public void TryDespawn()
    {
        // Runs backwards because Kill shortens the list; the entries that move down have been
        // checked already.
        for (int i = _decors.Count - 1; i >= 0; i--)
        {
            FlyingDecor decor = _decors[i];
            // New decor starts outside the level and may be out of sight, so it must have been
            // within the level once before leaving the picture can remove it.
            if (IsInLevelBounds(decor.Object.Position))
                decor.WasNearLevelCenter = true;
            else if (decor.WasNearLevelCenter && IsOutOfSight(decor.Object.Position))
                Kill(decor);
        }
    }

    public bool IsInLevelBounds(Vector3 position) => Vector3.Distance(position, _levelCenter) < _levelRadius;

    /// <summary>
    /// The viewport runs from 0 to 1 on both axes; with the margin, an X of 1.1 still counts as in
    /// sight and 1.3 does not.
    /// </summary>
    public bool IsOutOfSight(Vector3 position) => _camera.WorldToViewport(position)
        is { X: < -ViewportMargin or > 1 + ViewportMargin } or { Y: < -ViewportMargin or > 1 + ViewportMargin };

    public void Kill(FlyingDecor decor)
    {
        _decors.Remove(decor);
        decor.ReturnToPool();
    }

    public void UpdateLevelBounds(Bounds bounds)
    {
        _levelCenter = bounds.Center;
        // Half the diagonal of the ground footprint, so the circle encloses its corners: a size of
        // 6 by 8 gives 5, plus the focus distance.
        _levelRadius = new Vector2(bounds.Size.X, bounds.Size.Z).Length() / 2 + _gameManager.Config.FocusMaxDistance;
    }

    /// <summary>Measures the ground that the camera sees.</summary>
    public void UpdateCameraBounds()
    {
        Bounds seen = Bounds.Empty;
        for (int corner = 0; corner < 4; corner++)
        {
            // The two bits of the counter give the corners (0,0), (0,1), (1,0) and (1,1). Each ray
            // is followed to height 0: from height 10 with a Y direction of -0.5 that is 20 along
            // the ray. A level ray never gets there and would divide by zero, so its origin is
            // used.
            Ray ray = _camera.ViewportRay(new Vector2(corner >> 1, corner & 1));
            bool isLevel = MathF.Abs(ray.Direction.Y) < 8 * float.Epsilon;
            seen = seen.Include(isLevel ? ray.Origin : ray.At(-ray.Origin.Y / ray.Direction.Y));
        }

        _cameraRadius = seen.Size.Length() / 2;
    }

    public void Clear()
    {
        // Stops only the sweep. FollowState has already cleared the spawn timers when it calls
        // this.
        _despawnTimer?.Dispose();
        ClearDecors();
    }

    public void ClearDecors()
    {
        while (_decors.Count > 0)
            Kill(_decors[^1]);
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (!Config.IsEnabled)
            return;

        CameraController cameraController = Runtime.Current.World.Require<CameraController>();
        _camera = cameraController.GetCamera()!;

        _gridBehaviour.OnBoundsEncapsulated.Subscribe(UpdateLevelBounds).AddTo(_compositeDisposable);
        // Without a session the last biome is kept.
        _gameManager.Session.Subscribe(session => _biome = session?.Biome.Value ?? _biome).AddTo(_compositeDisposable);
        _gameManager.GameState.Subscribe(FollowState).AddTo(_compositeDisposable);
        cameraController.Zoom.Subscribe(_ => UpdateCameraBounds()).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _despawnTimer?.Dispose();
        _spawnTimers.Dispose();
        base.OnDestroy();
    }

    private static Vector3 DirectionOf(float angle) => new(MathF.Sin(angle), 0, MathF.Cos(angle));

    private void FollowState(GameStates state)
    {
        // Each state change ends the topping up, but decor in the air flies on and is still swept
        // until the level is taken down or the menu opens.
        _spawnTimers.Clear();
        if (state == GameStates.Game)
        {
            UpdateLevelBounds(_gridBehaviour.GetGridBounds);
            foreach (IGrouping<int, FlyingDecorConfig> kinds in (Config.GetConfig(_biome) ?? []).GroupBy(config => config.DelaySpawnGroup))
                StartSpawnGroup(kinds.Key, [.. kinds]);
            // Game can be entered again without Clear in between, so the former sweep is stopped
            // first.
            _despawnTimer?.Dispose();
            _despawnTimer = Runtime.Current.Timers.Every(DespawnInterval, TryDespawn);
        }
        else if (state is GameStates.LevelDeconstruction or GameStates.MainMenu)
        {
            Clear();
        }
    }

    private void StartSpawnGroup(int groupId, FlyingDecorConfig[] configs)
    {
        Config.GetSpawnIntervalForGroup(groupId, out float dueTime, out float period);
        _spawnTimers.Add(Runtime.Current.Timers.Every(period, dueTime, () =>
        {
            // The camera also moves without a change of the zoom: when a level begins, and when the window is resized.
            UpdateCameraBounds();
            foreach (FlyingDecorConfig config in configs)
                TryToSpawn(config);
        }));
    }
}
