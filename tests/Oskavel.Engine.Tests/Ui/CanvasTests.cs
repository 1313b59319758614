/*
 * Checks the rectangles a canvas makes from the nodes beneath it: where they lie, how they are
 * coloured and filled, how many batches they take and how sharp their pictures are. The
 * constructor gives each test its own game and canvas. Tests change nodes, then either advance
 * frames through Draw or read Vertices, Batches and Version directly. Bounds and PixelsWide turn
 * raw vertices into numbers that can be compared.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Engine.Tests.Ui;

public sealed class CanvasTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly UiNode _root;
    private readonly Canvas _canvas;

    public CanvasTests()
    {
        _root = _game.AddCanvas();
        _canvas = _root.Get<Canvas>()!;
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_screen_takes_few_batches_and_a_still_one_costs_nothing()
    {
        UiNode panel = _root.AddPanel().Node.At(Align.Center, new Vector2(600, 500));
        ScrollView list = panel.AddList();
        list.Node.Fill(new Insets(20));
        for (int i = 0; i < 20; i++)
            list.Content!.AddButton($"Row {i}", icon: "star");
        panel.AddSwitch();
        panel.AddSlider(0, 1, 0.5f);
        Draw(3);
        _canvas.Batches.Length.ShouldBe(3);

        int version = _canvas.Version;
        // Twenty still frames must allocate nothing and leave the version alone, so any rebuild
        // without a change fails here.
        TestGame.MemoryTaken(() => Draw(20)).ShouldBe(0);
        _canvas.Version.ShouldBe(version);

        // What moves is drawn anew, and once more when it has come to rest.
        panel.AnchoredPosition += new Vector2(0.3f, 0);
        Draw(5);
        _canvas.Version.ShouldBe(version + 2);
        SceneObject plain = panel.AddChild(new SceneObject("plain"));
        // The image hangs below a plain scene object, so a move of an ancestor that is no UI node
        // has to reach the canvas too.
        plain.AddChild(new UiNode()).Add<Image>();
        Draw(5);
        version = _canvas.Version;
        plain.LocalPosition = new Vector3(0, 10, 0);
        // Only one frame is drawn, so the second redraw, the one after coming to rest, is not yet
        // counted.
        Draw(1);
        _canvas.Version.ShouldBe(version + 1);
    }

    [Fact]
    public void Pictures_are_drawn_where_their_nodes_are()
    {
        UiNode half = _root.AddChild(new UiNode { SizeDelta = new Vector2(200, 100), AnchoredPosition = new Vector2(100, 0), LocalScale = new Vector3(0.5f) });
        Image image = half.Add<Image>();
        half.Add<Group>().Alpha = 0.5f;
        image.Color = new Color(1, 0, 0, 0.5f);
        // Half scale turns 200 by 100 into 100 by 50 around the centre (100, 0), so the left edge
        // is at 50 and the lower one at -25.
        Bounds().ShouldBe(new Rect(50, -25, 100, 50));
        // The alphas of image and group multiply: 0.5 * 0.5 = 0.25, which is 0x40 of 0xFF. Red
        // sits in the highest byte and alpha in the lowest.
        _canvas.Vertices[0].Color.ShouldBe(0xFF000040u);
        _canvas.Vertices[2].NodeUv.ShouldBe(Vector2.One);

        image.FillKind = FillKind.Leftwards;
        image.Fill = 0.25f;
        // A leftwards fill starts at the right edge, 150, so a quarter of the width 100 covers 125
        // to 150.
        Bounds().ShouldBe(new Rect(125, -25, 25, 50));
        image.FillKind = FillKind.Clockwise;
        // A quarter turn clockwise from the top leaves just the upper right quadrant.
        Bounds().ShouldBe(new Rect(100, 0, 50, 25));
        image.FillKind = FillKind.None;

        image.Sprite = new TextureSprite(new Texture(60, 60));
        image.KeepsAspect = true;
        // A square picture in a 100 by 50 node is limited by the height, so it becomes 50 by 50
        // and stays centred.
        Bounds().ShouldBe(new Rect(75, -25, 50, 50));
        image.SetNativeSize();
        half.Size.ShouldBe(new Vector2(60, 60));

        half.SetActive(false);
        _canvas.Vertices.Length.ShouldBe(0);
    }

    [Fact]
    public void Pictures_of_past_sizes_make_room_for_new_ones()
    {
        Image image = _root.AddIcon("star", 20);
        _ = _canvas.Version;
        Texture page = _canvas.Batches[0].Texture;
        // Twenty big pictures crowd the atlas until the star has to move to another page. The
        // canvas must then follow, still with one rectangle of four corners.
        for (int side = 900; side < 920; side++)
            Sprites.Get("gem").At(new Vector2(side), 1);
        Draw(2);
        _canvas.Batches[0].Texture.ShouldNotBe(page);
        _canvas.Vertices.Length.ShouldBe(4);
        image.Sprite!.At(image.Node.Size, 1).Texture.ShouldBe(_canvas.Batches[0].Texture);
    }

    [Fact]
    public void What_grows_from_a_tiny_size_is_sharp_at_once()
    {
        UiNode bar = _root.AddChild("Bar");
        bar.AddIcon("star", 80);
        // It rests at its full size, shrinks, rests there as a hidden bar does, grows again, and at last leaps from small to full.
        (float, int, int)[] steps =
            [(1, 3, 80), (0.5f, 1, 80), (0.05f, 1, 80), (0.05f, 2, 4), (0.2f, 1, 80), (0.8f, 1, 80), (0.8f, 2, 64), (0.9f, 1, 64), (0.05f, 3, 4), (1, 1, 80)];
        // Each step gives a scale, the frames drawn at it and the picture width expected after
        // them. Shrinking to 0.05 keeps 80 pixels for the first frame and drops to 80 * 0.05 = 4
        // after two more. Growth to 0.2 goes straight back to 80 instead of 16, whereas the small
        // change from 0.8 to 0.9 keeps 64.
        foreach ((float scale, int frames, int pixels) in steps)
        {
            bar.LocalScale = new Vector3(scale);
            Draw(frames);
            PixelsWide().ShouldBe(pixels, $"at {scale}");
        }
    }

    [Fact]
    public void A_missing_icon_is_named_and_draws_nothing()
    {
        _game.Runtime.Content = new ContentFiles(Path.Combine(AppContext.BaseDirectory, "nowhere"));
        _root.AddIcon("unicorn", 50);
        // The canvas must still be built although its icon cannot be loaded.
        _canvas.Version.ShouldBeGreaterThan(0);
        _game.ExpectErrors("icons/unicorn.svg");
    }

    [Fact]
    public void Every_icon_can_be_read()
    {
        foreach (string file in _game.Runtime.Content.List("icons", "*.svg"))
        {
            // The slice removes folder and extension, so "icons/shop/a.svg" is looked up as
            // "shop/a".
            Vector2 size = Sprites.Get(file["icons/".Length..^".svg".Length]).Size;
            // The pieces of the loading screen and the pictures of pages, products and the coupon are as large as they are drawn there.
            if (file.StartsWith("icons/loading/") || file.StartsWith("icons/pages/") || file.StartsWith("icons/shop/") || file.StartsWith("icons/coupon/"))
                size.X.ShouldBeGreaterThan(0, file);
            else
                size.ShouldBe(new Vector2(64), file);
        }

        _game.Lines.ShouldBeEmpty();
    }

    private void Draw(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            _game.Step();
            // Reading Version asks the canvas for its state once per frame, which the counts of
            // redraws above depend on.
            _ = _canvas.Version;
        }
    }

    /// <summary>How wide the picture was made that the first rectangle shows.</summary>
    private int PixelsWide() => (int)MathF.Round((_canvas.Vertices[2].Uv.X - _canvas.Vertices[0].Uv.X) * _canvas.Batches[0].Texture.Width);

    private Rect Bounds()
    {
        // The limits start reversed so that the first vertex sets both; the result means nothing
        // when there are no vertices.
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (UiVertex vertex in _canvas.Vertices)
        {
            // Rounding to three decimals lets tests compare rectangles exactly.
            var corner = new Vector2(MathF.Round(vertex.Position.X, 3), MathF.Round(vertex.Position.Y, 3));
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }

        return Rect.FromCorners(min, max);
    }

    [Fact]
    public void What_is_pinned_to_the_world_keeps_up_with_a_moving_camera()
    {
        SceneObject walker = _game.Runtime.World.Scene.Add("Walker");
        SceneObject eye = _game.Runtime.World.Scene.Add("Eye");
        var camera = eye.Add<Camera>();
        eye.Add<CameraRig>(rig => (rig.Follows, rig.Offset) = (walker, new Vector3(0, 0, -10)));
        UiNode sign = _root.AddChild("Sign");
        sign.Add<Pinned>(pinned => pinned.Camera = camera);
        walker.MoveTo(new Vector3(3, 0, 0), 1);
        // The rig moves the camera after the walker on every frame. A sign placed from the
        // previous camera position would trail behind the projected point and miss the tolerance
        // of 0.1.
        for (int frame = 0; frame < 5; frame++)
        {
            _game.Step();
            Vector3 point = camera.WorldToScreen(Vector3.Zero);
            Vector2.Distance(TestGame.PointOn(sign), new Vector2(point.X, point.Y)).ShouldBeLessThan(0.1f);
        }
    }
}
