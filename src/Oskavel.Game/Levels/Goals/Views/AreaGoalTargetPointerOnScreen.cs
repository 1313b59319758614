using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework.Targets;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>
/// Stands on the lit area of a goal and says how large it is, except while a tile is pending, which it could cover. Out of view it points the
/// way, and a tap leads there.
/// </summary>
public sealed class AreaGoalTargetPointerOnScreen() : TargetPointerBase(DisplayTypes.Both)
{
    private Label _counterText = null!;
    private CoverTypeIcon _coverTypeIcon = null!;
    private Image _face = null!;
    private Vector3 _focusPosition;

    private static GameManager GameManager => Runtime.Current.World.Require<GameManager>();

    public void Init(AreaCoverTypeGoal goal, Vector3 position)
    {
        _focusPosition = position;
        _coverTypeIcon.SetCoverType(GameManager.Session.Value!.Biome.Value, goal.CoverType, hide: false, isGrayscale: false);
        _counterText.Text = $"<size=27>{goal.GetBiggestArea().Count}</size>/{goal.TargetProgress}";
        GameManager.CreateMode.Subscribe(_ => MakeWay()).AddTo(_compositeDisposable);
    }

    public override void SetOffscreen(bool isOffscreen)
    {
        base.SetOffscreen(isOffscreen);
        _face.TakesHits = isOffscreen; // On the board it must not take the taps that are meant for a slot behind it.
        MakeWay();
    }

    protected override void Build(UiNode root)
    {
        _face = AddPin(diameter: 90);
        _face.Node.Add<Button>().Clicked.Subscribe(_ => Focus());
        Image icon = _face.Node.AddIcon("cover_hidden", 34);
        _coverTypeIcon = icon.Node.At(Align.Top, new Vector2(34), new Vector2(0, -5)).Add(new CoverTypeIcon { Image = icon });
        _counterText = _face.Node.AddCounterText();
        _counterText.FontSize = 17;
        _counterText.Node.AlongBottom(32, above: 11);
    }

    private void MakeWay() => IsVisible = IsOffScreen || GameManager.CreateMode.Value != CreateModes.Creating;

    private void Focus()
    {
        GameManager.CancelGameHexManipulation();
        GameManager.SetFocusPosition(_focusPosition);
    }
}
