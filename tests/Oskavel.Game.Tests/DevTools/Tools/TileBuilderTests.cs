/*
 * Drives the tile builder as a developer would, with keys, taps, dropdowns and stored preferences,
 * and reads back its tile name, tile data, hand and exported pictures. The tests open the tool
 * with Toggle or from the menu, change its controls, and look at the name, which spells out biome,
 * rarity, covers, level and rotation. Export tests first put BlankPictures in place of the picture
 * reader, so that a picture can be counted without reading a render target.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.TileBuilding;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.DevTools.Menu;
using Oskavel.Game.Tests.Flow.Game;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class TileBuilderTests : DevMenuFixture
{
    private const CoverTypes Field = CoverTypes.Field, Forest = CoverTypes.Forest;

    private TileBuilder Builder => World.Require<TileBuilder>();
    private HexCoverData Tile => Builder.Tile!;
    private IReadOnlyList<string> Pictures => Game.Runtime.PlayerData.List("TileBuilder");

    [Fact]
    public void The_menu_and_the_key_open_it_and_its_camera_runs_only_meanwhile()
    {
        // Searching inactive objects too shows that the tool does not exist until it is first
        // opened, rather than merely being hidden.
        World.Find<TileBuilder>(includeInactive: true).ShouldBeNull();
        Click("", "Tile Builder");
        Game.Play(0.5f);
        (Builder.TileName.Value, Builder.RenderCamera.Enabled).ShouldBe(("Standard_Common_Plain6_level0_rot0", true));

        // Closing is what this step relies on to stop the camera and to leave the choices in the
        // preferences.
        Toggle();
        Builder.RenderCamera.Enabled.ShouldBeFalse();
        Game.Runtime.Preferences.GetText("TileBuilderSave").ShouldBe("""{"Biome":8,"CoverTypes":[10,10,10,10,10,10],"TileLevel":0}""");
    }

    /// <summary>
    /// Each part of the stored text falls back by itself. Five cover types instead of six give
    /// Plain6 but keep level 1, while biome 99 and level -4 become Standard and level 0. A biome
    /// may be stored by number or by name.
    /// </summary>
    [Theory]
    [InlineData("""{"Biome":8,"CoverTypes":[2,2,2,1,1,1],"TileLevel":2}""", "Standard_Common_Forest3-Field3_level2_rot0")]
    [InlineData("""{"Biome":"Standard","CoverTypes":[2,2,2,1,1],"TileLevel":1}""", "Standard_Common_Plain6_level1_rot0")]
    [InlineData("""{"Biome":99,"TileLevel":-4}""", "Standard_Common_Plain6_level0_rot0")]
    public void It_begins_with_the_stored_choices(string stored, string name)
    {
        Game.Runtime.Preferences.SetText("TileBuilderSave", stored);
        Toggle();
        Builder.TileName.Value.ShouldBe(name);
    }

    [Fact]
    public void Runs_wrap_round_side_zero_and_hand_on_their_shape()
    {
        Toggle();
        // Field lies on sides 5, 0 and 1, which must come out as one run, 0b100011, instead of
        // being split at side 0. Forest on sides 2 to 4 gives 0b011100.
        Builder.Generate([Field, Field, Forest, Forest, Forest, Field]);
        Tile.Elements.Select(piece => (piece.CoverType, (int)piece.Pattern, piece.ShapeType))
            .ShouldBe([(Forest, 0b011100, CoverShapeTypes.TypeB_M), (Field, 0b100011, CoverShapeTypes.TypeB_P)]);

        // The patterns stay as they were and the two runs exchange their M and P shapes, so
        // neighbouring pieces still differ.
        Game.Tap("Switch shape");
        Tile.Elements.Select(piece => ((int)piece.Pattern, piece.ShapeType))
            .ShouldBe([(0b011100, CoverShapeTypes.TypeB_P), (0b100011, CoverShapeTypes.TypeB_M)]);
    }

    [Fact]
    public void A_tile_is_composed_with_both_mouse_buttons_and_then_played()
    {
        Toggle();
        Game.Tap("All Field");
        Game.Tap("Side 0");
        Game.Tap("Side 1");
        // The tap has taken Side 1 from Field to Forest. Two right clicks must leave it at Field,
        // so the second one may not carry it past that cover.
        RightClick("Side 1");
        RightClick("Side 1");
        Builder.CoverTypes.ShouldBe([Forest, Field, Field, Field, Field, Field]);
        // The fraction must not reach the name: 60.7 becomes rot60, not rot61.
        Game.Find("Rotation").RequireInChildren<Slider>().Value = 60.7f;
        Builder.TileName.Value.ShouldEndWith("Forest1-Field5_level0_rot60");

        int tiles = Session.GetResourceCount(SessionResourceTypes.Tiles);
        Game.Tap("Add to hand");
        Game.Strike(Key.Enter);
        Game.Strike(Key.Escape);
        Game.Play(0.5f);
        Game.Strike(Key.Enter);
        // Two tiles come from the button and the first Enter. The Enter struck after Escape, once
        // the tool has had time to close, must add none.
        Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles + 2);
        var player = new Player(Game);
        // The built tile queues behind the one already in hand, so a placement is needed before it
        // becomes current.
        player.PlaceWell();
        player.Hand.GetCurrentTile()!.ToString().ShouldBe("Forest:1,Field:5");
    }

    [Fact]
    public void Every_biome_offers_its_special_tiles()
    {
        Toggle();
        Dropdown biomes = DropdownOf("Biome");
        for (int biome = 0; biome < biomes.Options.Count; biome++)
        {
            biomes.Value = biome;
            // Changing the biome has to put Production back to its first option, because the
            // choice made at the end of the previous round would otherwise carry over.
            DropdownOf("Production").Value.ShouldBe(0);
            // Option 0 is already a special tile here: its label must end the tile name.
            DropdownOf("Unique").Value = 0;
            Builder.TileName.Value.ShouldEndWith($"_rot0_{DropdownOf("Unique").Options[0]}", customMessage: biomes.Options[biome]);
            DropdownOf("Super tile").Value = 0;
            Tile.SuperTileHexData!.SelectionOptions.Single().Name.ShouldBe(DropdownOf("Super tile").Options[0]);
            DropdownOf("Production").Value = 1;
            // After a random draw with a production choice, the tile must be common again and its
            // quest must ask for the cover on side 0.
            Builder.Randomize();
            (Tile.TileType, Tile.HexQuestData?.CoverType).ShouldBe((CoverRarityTypes.Common, Builder.CoverTypes[0]));
        }
    }

    [Fact]
    public void A_picture_is_written_once_and_a_folder_that_cannot_be_made_is_reported()
    {
        Toggle();
        DrawList.Current.PictureReader = new BlankPictures();
        string folder = Game.Runtime.PlayerData.PathOf("TileBuilder");
        // A plain file at the folder's path makes it impossible to create the directory, which
        // provokes the write failure.
        File.WriteAllText(folder, "in the way");
        Save("Can't be written");
        Game.ExpectErrors("can't be written");

        File.Delete(folder);
        Save("Saved");
        // The choices have not changed, so the name is the same. The second save must log the skip
        // and leave the single picture alone.
        Save("Exists already");
        Game.ExpectErrors("File exists. Skipping!!! ");
        Pictures.ShouldHaveSingleItem();
        // A PNG begins with one non-letter byte, so the letters sit at positions 1 to 3.
        File.ReadAllBytes(Path.Combine(folder, "Standard", "Standard_Common_Plain6_level0_rot0.png"))[1..4].ShouldBe("PNG"u8.ToArray());

        void Save(string outcome)
        {
            Game.Tap("Save picture");
            Game.StepUntilInRealTime(() => Builder.ExportStatus.Value.StartsWith(outcome, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void A_batch_is_stopped_by_its_button_and_a_finished_one_takes_a_press_to_drop()
    {
        Toggle();
        GameDebug.LogsEnabled = false;
        var reader = new BlankPictures();
        DrawList.Current.PictureReader = reader;
        Press(seconds: 1.5f);
        // This press stops the batch. The two pictures were taken in the first 1.5 seconds, and
        // two more seconds may add none.
        Press(seconds: 2);
        reader.Count.ShouldBe(2);

        Press(seconds: 0);
        Game.StepUntil(() => Builder.ExportStatus.Value == "The batch is finished.", seconds: 0.25f);
        int count = reader.Count;
        count.ShouldBeGreaterThan(50);
        // With the batch finished, this press only clears it, so the count stands still. The next
        // press starts a new batch, whose first picture arrives within half a second.
        Press(seconds: 1);
        reader.Count.ShouldBe(count);
        Press(seconds: 0.5f);
        reader.Count.ShouldBe(count + 1);
        Game.TakeErrors().ShouldAllBe(error => error.StartsWith("Cover type is NONE"));

        void Press(float seconds)
        {
            Game.Tap("Start or stop batch");
            Game.Play(seconds);
        }
    }

    private void Toggle()
    {
        Game.Strike(Key.T);
        Game.Play(0.5f);
    }

    private Dropdown DropdownOf(string name) => Game.Find("Controls").Child(name)!.RequireInChildren<Dropdown>();

    /// <summary>
    /// Both events are queued before a single step, so press and release are handled in the same
    /// frame.
    /// </summary>
    private void RightClick(string name)
    {
        Vector2 point = TestGame.PointOn(Game.FindNode(name));
        Game.Runtime.Input.Push(new PointerEvent(PointerPhase.Pressed, point, Button: 1));
        Game.Runtime.Input.Push(new PointerEvent(PointerPhase.Released, point, Button: 1));
        Game.Step();
    }

    private sealed class BlankPictures : IPictureReader
    {
        public int Count { get; private set; }

        public Texture Read(RenderTexture target)
        {
            Count++;
            return new Texture(2, 2);
        }
    }
}
