using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>The one flat, dark style of everything that only developers see, so that nobody takes it for the game's own.</summary>
public static class DevLooks
{
    public const float RowHeight = 40;
    public const float Gap = 6;
    public const float Margin = 12;

    public static readonly Color Warning = Color.Parse("FFD479");
    public static readonly Color Error = Color.Parse("FF9C94");

    public static readonly TextStyle Heading = new(Font.Bold, 26, Color.White);
    public static readonly TextStyle Body = new(Font.Medium, 21, Color.Parse("EEF1F5"));
    public static readonly TextStyle Small = new(Font.Regular, 17, Color.Parse("AAB4C2"));

    public static readonly PanelStyle Panel = new(new PanelShape { Radius = 14, Shadow = 14 }, Color.Parse("20252D"));
    public static readonly PanelStyle Row = new(new PanelShape { Radius = 8 }, Color.Parse("2C333E"));
    public static readonly PanelStyle Well = Row with { Color = Color.Parse("13161B") };

    public static readonly ButtonStyle Button = new(Row with { Color = Color.Parse("475365") }, Body, new Vector2(110, RowHeight))
    {
        Padding = new Insets(Margin, 4),
        IconSize = 22,
    };

    /// <summary>For the button that confirms.</summary>
    public static readonly ButtonStyle MainButton = Button with { Face = Row with { Color = Color.Parse("3D74B8") } };

    /// <summary>
    /// Adds a camera that draws over all of the game's, with a canvas before it. Returns the canvas's part within the safe area.
    /// </summary>
    /// <param name="name">Also the name of their layer.</param>
    /// <param name="order">The higher one lies on top.</param>
    public static (Camera Camera, UiNode Area) AddDevCanvas(this SceneObject parent, string name, int order)
    {
        const int AboveThePublisher = 20000;
        Camera camera = parent.AddChild("Camera").Add(new Camera
        {
            Order = AboveThePublisher + order,
            Layers = Layers.Mask(name),
            IsOrthographic = true,
        });
        camera.Object.LocalPosition = new Vector3(0, -6000, 0); // Out of sight of the game's cameras.
        UiNode node = parent.AddChild(new UiNode(name) { Layer = Layers.Named(name) });
        node.Add<Canvas>(canvas => (canvas.Camera, canvas.Order) = (camera, camera.Order));
        UiNode area = node.AddChild("Safe area").Fill();
        area.Add<SafeAreaController>();
        return (camera, area);
    }

    /// <summary>Lays the node's children out side by side, each as high as the row.</summary>
    public static UiNode AsRow(this UiNode node, Insets padding = default)
    {
        node.Add(new RowLayout { Spacing = Gap, Padding = padding, FillsAcross = true, Align = Align.Left });
        node.Add(new LayoutItem { MinWidth = 0, MinHeight = RowHeight, PreferredHeight = RowHeight });
        return node;
    }

    /// <summary>Lays the node's children out one below the other, each as wide as the column.</summary>
    public static UiNode AsColumn(this UiNode node, Insets padding = default, float spacing = Gap)
    {
        node.Add(new ColumnLayout { Spacing = spacing, Padding = padding, FillsAcross = true });
        return node;
    }

    /// <summary>Makes the node take the width that its row has left.</summary>
    public static UiNode Stretch(this UiNode node)
    {
        node.Add<LayoutItem>(item => (item.PreferredWidth, item.FlexibleWidth) = (0, 1));
        return node;
    }

    /// <summary>A text from the left that shows angle brackets as they stand, and takes as many lines as it needs.</summary>
    public static Label AddParagraph(this UiNode parent, string text, TextStyle? style = null)
    {
        Label label = parent.AddText("", style ?? Body);
        label.ReadsMarks = false;
        label.Align = Align.Left;
        label.Text = text;
        return label;
    }

    /// <summary>A text in a row: it takes the width that is left, and gets smaller to fit.</summary>
    public static Label AddCaption(this UiNode row, string text, TextStyle? style = null)
    {
        Label label = row.AddParagraph(text, style);
        label.FitsRoom = true;
        label.Wraps = false;
        label.Overflow = Overflow.Dots;
        label.Node.Stretch();
        return label;
    }

    /// <summary>A list that takes the height that its column has left.</summary>
    public static ScrollView AddFillingList(this UiNode column, float spacing = Gap)
    {
        ScrollView list = column.AddList(spacing);
        list.Node.Add<LayoutItem>(item => (item.PreferredHeight, item.FlexibleHeight) = (0, 1));
        return list;
    }

    /// <summary>A small button that floats over the game, can be dragged, and remembers its place under its key.</summary>
    public static Button AddHandle(this UiNode parent, string text, string key, Align place, Vector2 offset, Action onClick)
    {
        UiNode node = parent.AddChild(key).At(place, new Vector2(64, 36), offset);
        Button button = node.AddButton(text, onClick, Button with { Face = Well, Text = Body with { Size = 17 }, Padding = new Insets(4) });
        button.Node.Fill();
        node.Add<Group>(group => group.Alpha = 0.7f);
        node.Add(new DraggableUI(key));
        return button;
    }
}
