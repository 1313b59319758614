using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Hud;

/// <summary>
/// Positions the pieces of a HUD on its node, which fills the screen. A piece starts where its place starts and moves along it
/// until it is clear of every <see cref="HudObstacle"/> and of the pieces before it, so one list serves every shape of window. A
/// piece in which nothing is drawn takes no room.
/// </summary>
public sealed class HudLayout : Component
{
    /// <summary>Between the pieces and the edge of the screen.</summary>
    public const float Margin = 20;

    /// <summary>What the first row of pieces takes along the upper edge of the screen.</summary>
    public const float TopRow = Margin + HudRoom.TopRowHeight;

    /// <summary>Between two pieces.</summary>
    public const float Gap = 12;

    /// <summary>How quickly a piece glides when a neighbour comes or goes, per second.</summary>
    private const float GlideRate = 14;

    private readonly List<Entry> _entries = [];
    private readonly HudRoom _room = new();
    private HudObstacle[] _obstacles = [];
    private Vector2 _arrangedSize;

    /// <summary>The nodes of the pieces that show now.</summary>
    public IEnumerable<UiNode> ShownPieces => _entries.Select(entry => entry.Node).Where(static node => IsDrawn(node));

    /// <summary>Changes when a piece or an obstacle appears, moves or disappears.</summary>
    public int DrawnHash => _room.DrawnHash;

    /// <summary>Changes with <see cref="LastingPieces"/>, and when the screen gets another size.</summary>
    public int LastingHash => HashCode.Combine(_room.LastingHash, _arrangedSize);

    /// <summary>What lies over the board, and the room that is kept for it, in viewport units. Without notices, which show briefly.</summary>
    public IEnumerable<Rect> LastingPieces
    {
        get
        {
            if (!IsOn || Node.Canvas is not { } own)
                return [];

            Vector2 origin = OriginOn(own);
            return _room.Lasting.Select(rect => Rect.FromCorners(rect.Min + origin, rect.Max + origin).In(own.Node.Rect));
        }
    }

    private UiNode Node => (UiNode)Object;

    /// <summary>Creates a feature's piece and returns its node.</summary>
    public UiNode Add(HudPiece piece) => Insert((UiNode)piece.Template.Create(Node).Object, piece.Place, piece.Order, piece.KeepsRoom);

    /// <summary>Returns an empty piece for the caller to build on. The parameters are those of <see cref="HudPiece"/>.</summary>
    public UiNode Add(string name, HudPlaces place, int order, Vector2 size, bool keepsRoom = false) =>
        Insert(Node.AddChild(new UiNode(name) { SizeDelta = size }), place, order, keepsRoom);

    /// <summary>Returns how far a rectangle of a full-screen canvas must move towards the middle to be clear of the HUD.</summary>
    public Vector2 FindWayInwards(Rect rect)
    {
        if (!IsOn || Node.Canvas is not { } own)
            return Vector2.Zero;

        Vector2 origin = OriginOn(own);
        return _room.FindWayInwards(Rect.FromCorners(rect.Min - origin, rect.Max - origin));
    }

    /// <summary>
    /// Returns the shortest move that brings a rectangle of a full-screen canvas clear of the lasting pieces and of other rectangles there.
    /// </summary>
    public Vector2 FindWayClear(Rect rect, params ReadOnlySpan<Rect> others)
    {
        if (!IsOn || Node.Canvas is not { } own)
            return Vector2.Zero;

        Vector2 origin = OriginOn(own);
        Span<Rect> onNode = stackalloc Rect[others.Length];
        for (int i = 0; i < others.Length; i++)
            onNode[i] = Rect.FromCorners(others[i].Min - origin, others[i].Max - origin);
        return _room.FindWayClear(Rect.FromCorners(rect.Min - origin, rect.Max - origin), onNode);
    }

    protected override void OnEnable()
    {
        _obstacles = [.. Runtime.Current.World.FindAll<HudObstacle>(includeInactive: true)];
        _arrangedSize = Vector2.Zero;
        Arrange();
    }

    protected override void OnLateFrame() => Arrange();

    private UiNode Insert(UiNode node, HudPlaces place, int order, bool keepsRoom)
    {
        node.At(Align.Center, node.Size);
        int before = _entries.FindLastIndex(entry => entry.Place < place || (entry.Place == place && entry.Order <= order));
        _entries.Insert(before + 1, new Entry(node, place, order, keepsRoom));
        return node;
    }

    private void Arrange()
    {
        bool isResized = Node.Size != _arrangedSize;
        _arrangedSize = Node.Size;
        _room.Reset(Node.Rect);
        TakeObstacles();
        foreach (Entry entry in _entries)
        {
            // A hidden piece is positioned too: points may already be flying to it.
            Rect rect = _room.Find(entry.Place, entry.Node.Size);
            bool isShown = IsDrawn(entry.Node);
            if (isShown || entry.KeepsRoom)
                _room.Take(rect, IsDrawn(entry.Node, countsShrunk: false), isBrief: entry.Place == HudPlaces.Notice);
            Move(entry.Node, rect.Center - Node.Rect.Center, glides: isShown && entry.WasShown && !isResized);
            entry.WasShown = isShown;
        }
    }

    private void TakeObstacles()
    {
        if (Node.Canvas is not { } own)
            return;

        Vector2 origin = OriginOn(own);
        foreach (HudObstacle obstacle in _obstacles)
        {
            if (obstacle is not { IsDestroyed: false, Object: UiNode { Canvas: { } canvas } node })
                continue;

            bool isShown = node.IsActive && IsDrawn(node);
            if (isShown || obstacle.KeepsRoom)
            {
                Rect rect = canvas.Node.RectOf(node);
                _room.Take(Rect.FromCorners(rect.Min - origin, rect.Max - origin), isShown);
            }
        }
    }

    /// <summary>Holds for every full-screen canvas: they have the same coordinates, whichever camera shows them.</summary>
    private Vector2 OriginOn(Canvas own) => own.Node.RectOf(Node).Min - Node.Rect.Min;

    private static void Move(UiNode node, Vector2 target, bool glides)
    {
        float distance = Vector2.Distance(node.AnchoredPosition, target);
        if (distance < 0.01f)
            return;

        node.AnchoredPosition = glides && distance > 0.5f
            ? Vector2.Lerp(target, node.AnchoredPosition, MathF.Exp(-GlideRate * Runtime.Current.Clock.RealDeltaTime))
            : target;
    }

    /// <param name="countsShrunk">False leaves out what is hidden by its scale: it keeps its room for its return, but covers nothing.</param>
    private static bool IsDrawn(SceneObject thing, bool countsShrunk = true)
    {
        if (thing is not { ActiveSelf: true, IsDestroyed: false } || (!countsShrunk && thing.LocalScale.X == 0))
            return false;
        if (thing.Get<Graphic>() is { Enabled: true })
            return true;

        for (int i = 0; i < thing.Children.Count; i++)
        {
            if (IsDrawn(thing.Children[i], countsShrunk))
                return true;
        }

        return false;
    }

    private sealed record Entry(UiNode Node, HudPlaces Place, int Order, bool KeepsRoom)
    {
        public bool WasShown { get; set; }
    }
}
