/*
 * Places one bank of clouds at the end of the last chunk and glides it onward when the number of
 * chunks changes. Refresh decides whether the bank shows, and runs on changes of the chunk count
 * and of the game state.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Hides the end of the map under clouds, which draw back as the map grows.</summary>
public sealed class MapCloudsController : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private SceneObject _cloudsInstance = null!;
    private Map _map = null!;
    private GameManager _gameManager = null!;

    public required ITemplate<Component> CloudsPrefab { get; init; }

    public float CloudsMoveToLastChunkDuration { get; init; } = 2;

    public Ease CloudsMoveEase { get; init; } = Ease.InOutSine;

    public bool EnabledByDefault { get; init; } = true;

    protected override void OnStart()
    {
        _gameManager = Runtime.Current.World.Require<GameManager>();
        // A remote value takes precedence over the default. When off, no clouds are made and
        // nothing is subscribed.
        if (!(QuendleExt.Remote?.ui_map_clouds_enable.IsOn() ?? EnabledByDefault))
            return;

        _cloudsInstance = CloudsPrefab.Create(Object).Object;
        // The map's object is off while the main menu shows another window, so inactive objects
        // are searched too.
        _map = Runtime.Current.World.Require<Map>(includeInactive: true);
        // Set without a glide, as the chunks already laid out are no growth to show.
        _cloudsInstance.Position = _map.GetLastChunkEndPos();
        _map.Chunks.CountChanged.Subscribe(_ =>
        {
            Refresh();
            _cloudsInstance.MoveTo(_map.GetLastChunkEndPos(), CloudsMoveToLastChunkDuration).Ease(CloudsMoveEase).TiedTo(this);
        }).AddTo(_compositeDisposable);
        _gameManager.GameState.Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void Refresh() => _cloudsInstance.SetActive(_gameManager.GameState.Value == GameStates.MainMenu && _map.Chunks.Count > 0);
}
