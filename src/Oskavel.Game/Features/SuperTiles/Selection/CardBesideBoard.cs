using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.SuperTiles.Selection;

/// <summary>
/// Keeps a card out of the middle of the board: in the left half of a wide window, in the upper half of an upright one, below the level's
/// goals and above what a lesson says at the lower edge. While it is shown, the view looks at the pending tile in the rest of the window.
/// Its node is the room that the card has to fit.
/// </summary>
public sealed class CardBesideBoard : Component
{
    /// <summary>What the counters, the camera's buttons and the confirm bar take along the edges.</summary>
    private static readonly Insets Edges = new(Left: 68, Bottom: 110, Right: 0, Top: 80);

    /// <summary>What the buttons down the right edge take of an upright window.</summary>
    private const float ButtonColumn = 92;

    /// <summary>Between the camera's buttons and the card.</summary>
    private const float Margin = 24;

    private BoardRoom? _view;
    private GoalsPanelUI? _goals;
    private TutorialController? _lessons;

    /// <summary>How high the lesson's text reaches. The card stays where it is when that has gone.</summary>
    private float _textHeight;

    public required UiNode Card { get; init; }

    protected override void OnEnable()
    {
        _goals = Runtime.Current.World.Find<GoalsPanelUI>();
        _lessons = Runtime.Current.World.Find<TutorialController>();
        _textHeight = 0;
        Arrange();
        _view = Runtime.Current.World.Find<BoardRoom>();
        if (_view != null)
            _view.Card = Card;
    }

    protected override void OnFrame() => Arrange();

    protected override void OnDisable()
    {
        if (_view.Alive())
            _view.Card = null;
    }

    private void Arrange()
    {
        var room = (UiNode)Object;
        var screen = (UiNode)room.Parent!;
        Vector2 window = screen.Size;
        bool isWide = window.X > window.Y;
        float top = _goals.Alive() ? MathF.Max(Edges.Top, screen.Rect.YMax - screen.RectOf((UiNode)_goals.Object).Y) : Edges.Top;
        if (isWide && _lessons?.CurrentStep.Value?.CurrentTextBox is { IsHidden: false, Covers: var (panel, portrait) } && panel.Center.Y < 0.5f)
            _textHeight = MathF.Max(panel.YMax, portrait.YMax) * window.Y;
        room.Fill(isWide
            ? Edges with { Top = top, Right = window.X / 2, Bottom = MathF.Max(Edges.Bottom, _textHeight) }
            : new Insets(0) with { Top = top, Bottom = window.Y / 2, Right = ButtonColumn });
        Card.AnchorMin = Card.AnchorMax = Card.Pivot = (isWide ? Align.Left : Align.Bottom).Fraction();
        Card.AnchoredPosition = new Vector2(isWide ? Margin : 0, 0);
    }
}
