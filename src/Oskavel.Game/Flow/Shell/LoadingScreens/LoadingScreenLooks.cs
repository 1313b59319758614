using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Flow.Shell.LoadingScreens;

/// <summary>A country seen from high above, tile by tile, and on it the name of the game with a bar below.</summary>
internal static class LoadingScreenLooks
{
    private const string Name = "OSKAVEL";
    private const string Layer = "Loading";

    /// <summary>Over every other canvas but those of the publisher.</summary>
    private const int CanvasOrder = 1000;

    /// <summary>From a tile's middle to its corners.</summary>
    private const float TileRadius = 104;

    // Every shape of window shows an area of this size: a narrow one is high, and a low one wide.
    private const float SeenArea = 1280 * 720;
    private const float MostSeen = 1900;

    /// <summary>Seen, if at all, between two tiles.</summary>
    public static readonly Color Seam = Color.Parse("A6CF78");

    private static readonly Vector2 LetterSize = new(92, 115);

    /// <summary>Cut from a drawing, whose lower edge is a side of earth.</summary>
    private static readonly Vector2 TileSize = new Vector2(1.732f, 2.14f) * TileRadius;

    /// <summary>Which tiles lie side by side; the rows of the country begin at different places of it.</summary>
    private static readonly string[] Country =
    [
        "meadow", "forest", "forest-2", "grove", "field", "field-2", "meadow-2",
        "village", "water", "water-2", "meadow", "field-2", "forest-2",
    ];

    public static Camera AddCamera(SceneObject owner) => owner.AddChild("Camera").Add<Camera>(camera =>
    {
        camera.Object.Position = new Vector3(0, 700, 0); // Far from all other things.
        camera.Order = 100;
        camera.Layers = Layers.Mask(Layer);
        camera.Background = null;
        camera.IsOrthographic = true;
        camera.Enabled = false;
    });

    public static GameLoadingScreen AddScreen(SceneObject owner, Camera camera)
    {
        UiNode canvas = owner.AddChild(new UiNode("Canvas") { Layer = Layers.Named(Layer) });
        canvas.Add<Canvas>(made => (made.Camera, made.Order) = (camera, CanvasOrder));
        UiNode root = canvas.AddChild("Root").Fill();
        root.Add<Image>(catcher => catcher.Alpha = 0); // Blocks touches to what the screen covers.
        IReadOnlyList<SceneObject> tiles = AddTiles(root.AddChild("Country"));
        IReadOnlyList<SceneObject> letters = AddName(root.AddChild("Name").At(Align.Center, Vector2.Zero, new Vector2(0, 50)));

        UiNode plate = root.AddPanel(name: "Progress").Node.At(Align.Center, new Vector2(392, 52), new Vector2(0, -64));
        UiNode filling = plate.AddBar(0);
        ((UiNode)filling.Parent!.Parent!).At(Align.Left, new Vector2(296, 24), new Vector2(16, 0));
        Label percent = plate.AddText("", Theme.Current.Small with { Font = Font.Bold, Color = Theme.Current.Ink });
        percent.Node.At(Align.Right, new Vector2(72, 40), new Vector2(-4, 0));

        UiNode safeArea = root.AddChild("Safe area").Fill();
        safeArea.Add<SafeAreaController>();
        Button support = safeArea.AddIconButton("question");
        support.Object.Name = "Loading support";
        support.Node.At(Align.BottomRight, support.Node.SizeDelta, new Vector2(-24, 24));
        UiNode notePanel = root.AddPanel(name: "Support note").Node.At(Align.Center, new Vector2(620, 112), new Vector2(0, -170));
        Label note = notePanel.AddText("", Theme.Current.Small with { Color = Theme.Current.Ink });
        note.FitsRoom = true;
        note.Node.Fill(new Insets(16));
        return canvas.Add(new GameLoadingScreen
        {
            VisualRoot = root,
            ProgressFilling = filling,
            ProgressText = percent,
            LoadingContent = plate.Add<Group>(),
            Logo = letters,
            SupportButton = support,
            SupportNote = note,
            SupportPanel = notePanel,
            ScreenDissolve = canvas.Add(new HexDissolve { Hexes = tiles }),
        });
    }

    /// <summary>From the top row down, so that each covers the earth of those behind it.</summary>
    private static List<SceneObject> AddTiles(UiNode country)
    {
        Vector2 step = new(MathF.Sqrt(3) * TileRadius, 1.5f * TileRadius);
        int rows = (int)(MostSeen / 2 / step.Y), columns = (int)(MostSeen / 2 / step.X);
        List<SceneObject> tiles = [];
        for (int row = rows; row >= -rows; row--)
        {
            for (int column = -columns; column <= columns; column++)
            {
                Vector2 place = new Vector2(column + (row & 1) * 0.5f, row) * step;
                Vector2 nearest = Vector2.Max(Vector2.Abs(place) - TileSize / 2, Vector2.Zero);
                if (nearest.X * nearest.Y * 4 > SeenArea)
                    continue;

                string kind = Country[MathExt.NormalizeCycledIndex(column + 5 * row, Country.Length)];
                UiNode tile = country.AddChild(new UiNode(kind) { SizeDelta = TileSize, Pivot = new Vector2(0.5f, 1 - 1 / 2.14f) });
                tile.AnchoredPosition = place;
                tile.Add<Image>(image => (image.Sprite, image.TakesHits) = (Sprites.Get($"loading/{kind}"), false));
                tiles.Add(tile);
            }
        }

        return tiles;
    }

    private static List<SceneObject> AddName(UiNode name)
    {
        List<SceneObject> letters = [];
        for (int i = 0; i < Name.Length; i++)
        {
            UiNode tile = name.AddIcon("loading/letter", LetterSize.Y).Node;
            tile.AnchoredPosition = new Vector2((i - (Name.Length - 1) / 2f) * LetterSize.X, i % 2 * -14);
            Label letter = tile.AddText(Name[i].ToString(), Theme.Current.Title with { Size = 54 });
            letter.Node.At(Align.Center, new Vector2(80), new Vector2(0, 6));
            letters.Add(tile);
        }

        return letters;
    }
}
