using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>
/// The player's coins. A level has no other counter for them, so this one shows from the start of a wave until its coins have landed,
/// and for a moment when anything else pays coins during play.
/// </summary>
public sealed class CoverWaveWalletCounter : UIElementBase
{
    /// <summary>The seconds for which it stays after the last wave.</summary>
    private const float Linger = 3;

    private UiNode _pill = null!;
    private Label _number = null!;
    private AuthoredTween _pulse = null!;
    private Tween? _resize;

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(168, HudLooks.PillHeight);
        (_pill, Image icon, _number) = root.AddCounter("coin", "Coins of the wallet");
        _pill.Fill().SetActive(false);
        _pill.LocalScale = Vector3.Zero;
        icon.Node.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Soft });
        _pulse = icon.Node.AddPulse(0.3f);
    }

    protected override void OnWake()
    {
        base.OnWake();
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Subscribe(coins =>
        {
            _number.Text = $"{coins}";
            if (_pill.IsActive)
                _pulse.Restart();
        }).AddTo(_compositeDisposable);
        World world = Runtime.Current.World;
        CoverWaveManager waves = world.Require<CoverWaveManager>();
        waves.Waves.CountChanged.Subscribe(count => Show(count > 0)).AddTo(_compositeDisposable);

        // Raised before the coins look for their target. A popup that deals in coins has the wallet of the status bar.
        GameManager game = world.Require<GameManager>();
        PopupManager popups = world.Require<PopupManager>();
        GameModel.OnGameResourceSetAsObservable()
            .Where(type => type == GameResourceTypes.Soft && waves.Waves.Count == 0 && game.GameState.Value == GameStates.Game && !popups.IsBusy)
            .Subscribe(_ => ShowBriefly())
            .AddTo(_compositeDisposable);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _resize?.Kill();
        _pill.SetActive(false);
    }

    private void ShowBriefly()
    {
        Show(true);
        _resize!.OnComplete(() => Show(false));
    }

    private void Show(bool isShown)
    {
        _resize?.Kill();
        if (isShown)
            _pill.SetActive(true);
        _resize = isShown
            ? _pill.ScaleTo(1, 0.3f).Ease(Ease.OutBack)
            : _pill.ScaleTo(0, 0.25f).Ease(Ease.InBack).Delay(Linger).OnComplete(() => _pill.SetActive(false));
    }
}
