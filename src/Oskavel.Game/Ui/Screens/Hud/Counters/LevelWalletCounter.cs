using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>A currency of the wallet. A level has no other counter for it, so this one shows for a moment when it is paid during play.</summary>
public abstract class LevelWalletCounter(GameResourceTypes currency, MovingPointTypes points, string iconName, string name) : UIElementBase
{
    /// <summary>The seconds for which it stays after the last payment.</summary>
    private const float Linger = 3;

    private UiNode _pill = null!;
    private Label _number = null!;
    private AuthoredTween _pulse = null!;
    private Tween? _resize;

    /// <summary>True while a subclass shows the counter itself, so that a payment doesn't hide it afterwards.</summary>
    protected virtual bool IsHeld => false;

    protected override void Build(UiNode root)
    {
        root.SizeDelta = new Vector2(168, HudLooks.PillHeight);
        (_pill, Image icon, _number) = root.AddCounter(iconName, name);
        _pill.Fill().SetActive(false);
        _pill.LocalScale = Vector3.Zero;
        icon.Node.Add(new MovingPointsTarget { MovingPointType = points });
        _pulse = icon.Node.AddPulse(0.3f);
    }

    protected override void OnWake()
    {
        base.OnWake();
        GameModel.GetGameResourceParam(currency, 0).Subscribe(amount =>
        {
            _number.Text = amount.UIFormat(0);
            if (_pill.IsActive)
                _pulse.Restart();
        }).AddTo(_compositeDisposable);

        // Raised before the points look for their target. A popup that deals in the currency has the wallet of the status bar.
        GameManager game = Runtime.Current.World.Require<GameManager>();
        PopupManager popups = Runtime.Current.World.Require<PopupManager>();
        GameModel.OnGameResourceSetAsObservable()
            .Where(type => type == currency && !IsHeld && game.GameState.Value == GameStates.Game && !popups.IsBusy)
            .Subscribe(_ => ShowBriefly())
            .AddTo(_compositeDisposable);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _resize?.Kill();
        _pill.SetActive(false);
    }

    protected void Show(bool isShown)
    {
        _resize?.Kill();
        if (isShown)
            _pill.SetActive(true);
        _resize = isShown
            ? _pill.ScaleTo(1, 0.3f).Ease(Ease.OutBack)
            : _pill.ScaleTo(0, 0.25f).Ease(Ease.InBack).Delay(Linger).OnComplete(() => _pill.SetActive(false));
    }

    private void ShowBriefly()
    {
        Show(true);
        _resize!.OnComplete(() => Show(false));
    }
}
