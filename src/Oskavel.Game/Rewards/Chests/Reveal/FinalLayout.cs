/*
 * Finds the largest scale at which the cards fit by trying 1 to 8 columns, with the groups side by
 * side and one under the other. Arrange measures each choice with SizeOf, rates it with ScaleOf,
 * then scales the whole node and places the groups. OnFrame repeats this when the parent's size
 * changes, but it does not notice a change in the number of cards, so Arrange must be called after
 * cards are added.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Chests.Reveal;

/// <summary>
/// Holds all cards of a chest in three groups. The groups stand side by side or one under the other, in as many columns as make
/// the cards largest in the room that the parent has.
/// </summary>
public sealed class FinalLayout : Component
{
    private const float Gap = 20, Largest = 1.5f;
    private const int MostColumns = 8;

    private static readonly Vector2 Cell = RevealLooks.CardSize + new Vector2(Gap);

    private Vector2 _room;

    public FinalLayout(UiNode node) =>
        (Super, Unique, Resource) = (AddGroup(node, "Buildings and creatures"), AddGroup(node, "Landmarks"), AddGroup(node, "Resources"));

    public UiNode Super { get; }

    public UiNode Unique { get; }

    public UiNode Resource { get; }

    private Vector2 Room => ((UiNode)Object.Parent!).Size;

    public void Arrange()
    {
        // Stored first, because ScaleOf reads it and OnFrame compares it with the current size.
        _room = Room;
        // Empty groups take no space. The choices run from 8 columns down and MaxBy keeps the
        // first of equals, so a tie goes to more columns, then to side by side.
        UiNode[] groups = [.. new[] { Super, Unique, Resource }.Where(group => group.Children.Count > 0)];
        (int columns, int axis) = Enumerable.Range(1, MostColumns).Reverse()
            .SelectMany(count => new[] { (Columns: count, Axis: 0), (Columns: count, Axis: 1) })
            .MaxBy(choice => ScaleOf(SizeOf(groups, choice.Columns, choice.Axis)));

        Vector2 whole = SizeOf(groups, columns, axis), direction = axis == 0 ? Vector2.UnitX : -Vector2.UnitY;
        Object.LocalScale = new Vector3(ScaleOf(whole));
        float start = -whole[axis] / 2;
        foreach (UiNode group in groups)
        {
            Vector2 size = SizeOf(group, columns);
            group.At(Align.Center, size, direction * (start + size[axis] / 2));
            start += size[axis];
            var layout = group.Require<AutoFlexibleLayoutScaleResizable>();
            layout.MaxRowCount = columns;
            layout.LayoutChildren();
        }
    }

    protected override void OnFrame()
    {
        if (_room != Room)
            Arrange();
    }

    /// <summary>
    /// The base size is the card's width, so the vertical spacing also makes up the difference to
    /// its height.
    /// </summary>
    private static UiNode AddGroup(UiNode parent, string name) => (UiNode)parent.AddChild(name).Add(new AutoFlexibleLayoutScaleResizable
    {
        BaseSize = RevealLooks.CardSize.X,
        SmallScale = 1,
        HorizontalSpacing = Gap,
        VerticalSpacing = Cell.Y - RevealLooks.CardSize.X,
    }).Object;

    /// <summary>
    /// Ten cards in four columns take 4 cells by (10 + 3) / 4 = 3 rows, as the sum rounds up.
    /// </summary>
    private static Vector2 SizeOf(UiNode group, int columns) =>
        Cell * new Vector2(Math.Min(group.Children.Count, columns), (group.Children.Count + columns - 1) / columns);

    /// <param name="axis">0 for groups side by side, 1 for one under the other.</param>
    private static Vector2 SizeOf(UiNode[] groups, int columns, int axis) => groups.Select(group => SizeOf(group, columns)).Aggregate(
        Vector2.Zero, (sum, size) => Vector2.Max(sum, size).WithElement(axis, sum[axis] + size[axis]));

    private float ScaleOf(Vector2 size) => MathF.Min(Largest, MathF.Min(_room.X / size.X, _room.Y / size.Y));
}
