/*
 * Mirrors the manager's collection of running waves as labels on the screen. OnWake takes the game
 * camera and the manager from the world and subscribes to the collection's changes. An added wave
 * gets an item made from the template that suits the UI set, and a removed wave has its item
 * destroyed. The dictionary joins the two events, so that the label of a wave can be found again
 * when the wave ends.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>Keeps a label over each running wave.</summary>
public sealed class CoverWaveUI : Component
{
    public static readonly ITemplate<CoverWaveUI> Template = NodeTemplate.Of("Cover waves", static node => node.Fill().Add(new CoverWaveUI()));

    private readonly Dictionary<CoverWave, CoverWaveUIItem> _indicators = [];
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private UIManager _uiManager = null!;
    private Camera? _gameCamera;

    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        _gameCamera = world.Require<CameraController>().GetCamera();
        CoverWaveManager manager = world.Require<CoverWaveManager>();
        manager.Waves.Added.Subscribe(added => OnCoverWaveAdd(added.Value)).AddTo(_compositeDisposable);
        manager.Waves.Removed.Subscribe(removed => OnCoverWaveRemoved(removed.Value)).AddTo(_compositeDisposable);
        // The layer fills its parent, so a group that blocked input would keep it from what lies
        // beneath.
        Object.Add<Group>(static group => group.BlocksInput = false);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void OnCoverWaveAdd(CoverWave wave)
    {
        // Read anew for each wave, so a changed UI set shows only on labels made afterwards.
        bool isClassic = _uiManager.Config.GetUISetType() == UISetTypes.Classic;
        CoverWaveUIItem label = _indicators[wave] = (isClassic ? CoverWaveUIItem.Classic : CoverWaveUIItem.Contemporary).Create(Object);
        label.Init(_gameCamera, wave);
    }

    private void OnCoverWaveRemoved(CoverWave wave)
    {
        // A wave that has no label here is passed over.
        if (_indicators.Remove(wave, out CoverWaveUIItem? label))
            label.Object.Destroy();
    }
}
