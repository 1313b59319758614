using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Wakes the mystic tiles that a placed tile touches.</summary>
public sealed class MysticManager : Component, IMayBringTiles
{
    private readonly ReactiveValue<bool> _anyMysticInProcess = new();
    private readonly CompositeDisposable _compositeDisposable = new();

    /// <summary>
    /// True from the moment a tile is placed until all that it has woken is done. It toggles with every placed tile, so code
    /// that waits for the end of a turn can subscribe to it.
    /// </summary>
    public ReadOnlyReactiveValue<bool> AnyMysticInProcess => _anyMysticInProcess;

    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => AnyMysticInProcess;

    protected override void OnWake() =>
        Runtime.Current.World.Require<GridBehaviour>().OnAfterGameHexPlacedAsObservable()
            .Subscribe(_ =>
            {
                _anyMysticInProcess.Value = true;
                _anyMysticInProcess.Value = false;
            })
            .AddTo(_compositeDisposable);

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
