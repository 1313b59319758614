using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Walking;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Tests.Core;

public sealed class SceneUtilityTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private sealed class Sky
    {
        [JsonConverter(typeof(ColorHandler))] public Color Color { get; set; }
    }

    [Theory]
    [InlineData(999, 3, "999")]
    [InlineData(1000, 3, "1K")]
    [InlineData(1050, 3, "1K")]
    [InlineData(1150, 3, "1.2K")]
    [InlineData(1350, 3, "1.4K")]
    [InlineData(12345, 0, "12 345")]
    [InlineData(12345, 5, "12.3K")]
    [InlineData(9999, 5, "9 999")]
    [InlineData(99999, 3, "100K")]
    [InlineData(100000, 3, "100K")]
    [InlineData(1234567, 3, "1 235K")]
    public void Counters_shorten_large_numbers(int number, int shortenAtLength, string text)
    {
        _game.Runtime.World.Scene.Add("texts").Add<LocalizationManager>();
        number.UIFormat(shortenAtLength).ShouldBe(text);
    }

    [Fact]
    public void Places_are_found_and_made_by_their_path()
    {
        SceneObject root = _game.Runtime.World.Scene.Add("root");
        SceneObject b = root.GetOrCreateMountPoint("a//b");
        root.GetOrCreateMountPoint("a/b/").ShouldBe(b);
        root.GetOrCreateMountPoint(null).ShouldBe(root);
        b.GetMountPath<LocalizationManager>().ShouldBe("root/a/");
        root.Add<LocalizationManager>();
        b.GetMountPath<LocalizationManager>().ShouldBe("a/");

        SceneObject near = root.AddChild("x").AddChild("twin");
        root.Child("a")!.AddChild("deeper").AddChild("twin");
        root.FindDeepChild("twin").ShouldBe(near);
        root.FindDeepChild("root").ShouldBe(root);
        root.FindDeepChild("nobody").ShouldBeNull();
        root.ChildIndex(root.Child("x")).ShouldBe(1);
        root.ChildIndex(near).ShouldBe(-1);

        root.ChangeLayersRecursively("Preview");
        near.Layer.ShouldBe(Layers.Named("Preview"));
        root.DestroyAllChildren(isImmediate: false);
        root.Children.ShouldBeEmpty();
        near.Alive().ShouldBeFalse();
    }

    [Fact]
    public void A_popup_covers_its_panel_wherever_that_lies()
    {
        UiNode canvas = _game.AddCanvas();
        UiNode panel = canvas.AddChild(new UiNode("panel") { SizeDelta = new Vector2(400, 300), AnchoredPosition = new Vector2(100, 50) });
        UiNode popup = canvas.AddChild("popup");
        popup.SetAndStretchToParentSize(panel);
        Rect covered = panel.GetWorldRect();
        Rect covering = popup.GetWorldRect();
        Vector2.Distance(covering.Min, covered.Min).ShouldBeLessThan(1e-4f);
        Vector2.Distance(covering.Size, covered.Size).ShouldBeLessThan(1e-4f);

        panel.Size = new Vector2(200, 100);
        popup.Size.ShouldBe(new Vector2(200, 100));
        popup.SetTopAnchor();
        panel.Size = new Vector2(600, 400);
        popup.Size.ShouldBe(new Vector2(200, 100));
    }

    [Fact]
    public void A_point_is_reached_over_ground_that_hangs_together()
    {
        var ground = new MeshBuilder();
        foreach (float west in (float[])[0, 20])
            ground.Face(new(west, 0, 0), new(west, 0, 6), new(west + 6, 0, 6), new(west + 6, 0, 0));
        _game.Runtime.World.Scene.Add("islands").Add<MeshRenderer>().Mesh = ground.Build("Islands");
        _game.Runtime.World.Scene.Add("surface").Add<WalkingSurface>().Build();
        WalkingAgent walker = _game.Runtime.World.Scene.Add("walker").Add<WalkingAgent>();
        walker.Warp(new Vector3(1, 0, 1)).ShouldBeTrue();

        Ext.IsNavMeshPointReachable(walker, new Vector3(5, 0, 5)).ShouldBeTrue();
        Ext.IsNavMeshPointReachable(walker, new Vector3(10, 0, 5)).ShouldBeTrue("there is ground next to it");
        Ext.IsNavMeshPointReachable(walker, new Vector3(13, 0, 3)).ShouldBeFalse();
        Ext.IsNavMeshPointReachable(walker, new Vector3(22, 0, 3)).ShouldBeFalse();
        Ext.IsNavMeshPointReachable(null, new Vector3(5, 0, 5)).ShouldBeFalse();
    }

    [Fact]
    public void A_label_shows_the_text_of_its_code_each_time_it_is_enabled()
    {
        _game.Runtime.World.Scene.Add("texts").Add<LocalizationManager>(texts =>
            texts.Config = new LocalizationManagerConfig { Entries = [new("hello", "Hello")] });
        UiNode node = _game.AddCanvas().AddChild("label");
        Label label = node.Add<Label>();
        Localize localize = node.Add<Localize>(made =>
        {
            made.LocalizationCode = "hello";
            made.Postfix = "!";
        });
        label.Text.ShouldBe("Hello!");
        label.Text = "";
        node.SetActive(false);
        localize.Prefix = "Oh, ";
        node.SetActive(true);
        label.Text.ShouldBe("Oh, Hello!");

        _game.AddCanvas().AddChild("no label").Add<Localize>().UpdateText();
    }

    [Fact]
    public void Colours_are_stored_without_their_opacity()
    {
        Json.Write(new Sky { Color = new Color(1, 0.5f, 0, 0.2f) }).ShouldBe("""{"Color":"FF8000"}""");
        Json.Read<Sky>("""{"Color":"FF8000"}""")!.Color.ToRgba().ShouldBe(0xFF8000FFu);
        Json.Read<Sky>("""{"Color":"orange"}""")!.Color.ShouldBe(Color.Clear);
        _game.TakeErrors().ShouldHaveSingleItem().ShouldBe("Failed to parse color Color : orange");
        ColorExt.GetNextColor(-1).ShouldBe(ColorExt.GetNextColor(5));
    }
}
