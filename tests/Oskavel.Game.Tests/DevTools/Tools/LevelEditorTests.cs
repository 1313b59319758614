/*
 * Drives the level editor through its real buttons, text fields and taps on the board, then checks
 * the grid, the editor's state and the session. The constructor starts the editor from the
 * developer menu, and the tests share that editor and a Player who knows where places are on
 * screen. Most steps follow one pattern: Choose a place, then Press a button that acts on it. Lay
 * joins these steps for a confirmed tile, and ShiftClick makes selections or erases regions,
 * depending on the mode.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.LevelEditor;
using Oskavel.Game.DevTools.Tools.LevelEditor.Modes;
using Oskavel.Game.DevTools.Tools.TileBuilding;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.DevTools.Menu;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class LevelEditorTests : DevMenuFixture
{
    /// <summary>
    /// The offsets between these places matter to the group test: A to B equals C to D, so a group
    /// on A and B that moves to C needs D as well.
    /// </summary>
    private static readonly HexCoord A = new(1, -1), B = new(2, -1), C = new(2, -2), D = new(3, -2);

    private readonly Player _player;
    private readonly LevelEditorManager _editor;

    /// <summary>
    /// The editor must not exist, even inactive, before it is started, so the field can only be
    /// filled after StartEditor. Lessons are switched off because the rest of the game runs as
    /// shipped.
    /// </summary>
    public LevelEditorTests()
        : base(new StartConditions { AsShipped = true, Settings = "\"game_feature_tutorial_enabled\": 0" })
    {
        _player = new Player(Game);
        World.Find<LevelEditorManager>(includeInactive: true).ShouldBeNull();
        StartEditor();
        _editor = World.Require<LevelEditorManager>();
    }

    private GridBehaviour Grid => _player.Board;

    [Fact]
    public void Tiles_are_laid_taken_back_and_removed_but_a_drag_chooses_no_place()
    {
        GameHex first = Lay(A);
        _editor.CurrentGameHex.Value.ShouldBe(first);
        // The tile at B is never confirmed. Choosing C and placing a mystic tile there takes it
        // back, so the grid holds A and C. Cancel then removes C, which is why removing A at the
        // end leaves the grid empty.
        Choose(B);
        Press("Place tile");
        Choose(C);
        Press("Place mystic");
        Grid.GameHexes.Keys.ShouldBe([A, C], ignoreOrder: true);
        Press("Cancel");

        Choose(A);
        // The drag starts on B and ends on D, but A must stay the chosen place, or Remove would
        // act on the wrong one.
        Game.Drag(_player.PointOf(B.WorldPosition()), _player.PointOf(D.WorldPosition()));
        _editor.CurGridPos.Value.ShouldBe(A);
        Press("Remove");
        Grid.GameHexes.ShouldBeEmpty();
        _editor.CurrentGameHex.Value.ShouldBeNull();
    }

    [Fact]
    public void A_group_moves_onto_its_own_places_but_not_onto_other_tiles()
    {
        HexCoverData first = Lay(A).HexCoverData!, second = Lay(B).HexCoverData!;
        GameHex other = Lay(D);
        ShiftClick(A, B);
        // The first tile of the selection lands on the chosen place. With A on C, B would need D,
        // which is taken, so nothing moves.
        Choose(C);
        Press("Move selection here");
        Grid.GameHexes.Keys.ShouldBe([A, B, D], ignoreOrder: true);

        // Now A goes to B and B to (3, -1). B is occupied only by the group itself, so the move is
        // allowed.
        Choose(B);
        Press("Move selection here");
        Grid.GameHexes.Count.ShouldBe(3);
        (Grid.GetGameHex(B)!.HexCoverData, Grid.GetGameHex(new(3, -1))!.HexCoverData, Grid.GetGameHex(D)).ShouldBe((first, second, other));
        _editor.SelectedHexes.ShouldBeEmpty();
        // After a second of play the world must hold three tiles as well, so the move leaves no
        // stray objects that the grid no longer knows.
        Game.Play(1);
        World.FindAll<GameHex>().Count.ShouldBe(3);
    }

    [Fact]
    public void A_tile_takes_states_and_supplies_and_becomes_mystic()
    {
        // This confirmed mystic tile lies next to B and is one of the neighbours from which the
        // label is worked out at the end.
        Choose(C);
        Press("Place mystic");
        Press("Confirm");
        GameHex hex = Lay(B);
        Press("Next supply");
        Type("Supplies amount", "7");
        Press("Add supply");
        // The states come in this order, and the fourth press brings the tile to Active.
        foreach (HexStates state in (HexStates[])[HexStates.Disable, HexStates.Mystic, HexStates.RotationDisable, HexStates.Active])
        {
            Press("Next state");
            hex.HexState.Value.ShouldBe(state);
        }

        Choose(B);
        HexSuppliesData supplies = hex.HexCoverData!.HexSuppliesData!;
        (supplies.SuppliesType, supplies.Count, supplies.SuppliesState).ShouldBe((SuppliesType.Tiles, 7, SuppliesState.NotCollected));

        Press("To mystic");
        // The tile at B is read from the grid again after the change. Its target must have as many
        // covers as the laid tile has elements.
        GameHex mystic = Grid.GetGameHex(B)!;
        mystic.HexCoverData!.MysticHexData!.TargetHexCoverData!.Covers.Count.ShouldBe(hex.HexCoverData.Elements.Count);
        // Setting mystic data by hand drops the target. The label shows what is still needed: with
        // 4 neighbours asked for and one active, it reads 3.
        Type("Neighbours", "4");
        Press("Set mystic data");
        mystic.HexCoverData.MysticHexData.TargetHexCoverData.ShouldBeNull();
        int active = mystic.Neighbors.Values.Count(neighbour => neighbour.HexState.Value == HexStates.Active);
        mystic.Object.RequireInChildren<MysticCover>().Labels[0].Text.ShouldBe($"{4 - active}");
    }

    [Fact]
    public void Regions_are_painted_chosen_priced_and_erased()
    {
        RegionsEditorController regions = _editor.GetController<RegionsEditorController>()!;
        Game.Tap((UiNode)Game.Find("Modes").Child("Regions")!);
        // Until Switch is pressed, a tap only chooses a place and paints nothing.
        Choose(C);
        regions.Regions.ShouldBeEmpty();
        Press("Switch");
        // A and B go into region 0. Add region makes region 1 current, so C and the price of 30 go
        // there. The shift-click then erases B and makes its region 0 current again.
        Choose(A, B);
        Press("Add region");
        Choose(C);
        Type("Unlock price", "30");
        Press("Set price");
        ShiftClick(B);
        regions.CurRegionIndex.Value.ShouldBe(0);
        regions.Regions.Select(region => (region.UnlockPrice, region.Hexes!.Single())).ShouldBe([(0, A), (30, C)]);

        Press("Replace all by a draft");
        regions.Regions.Sum(region => region.Hexes!.Count).ShouldBe(225);
        Press("Misc");
        _editor.Object.GetAllInChildren<MeshRenderer>().ShouldAllBe(mark => !mark.Enabled);
    }

    /// <summary>
    /// The hand gives back the tile added last first: unique, production and super go in, and
    /// super, production and unique are laid.
    /// </summary>
    [Fact]
    public void Special_tiles_from_the_builder_can_be_laid()
    {
        Press("Tile Builder");
        var builder = World.Require<TileBuilder>();
        foreach (Action<int> choose in (Action<int>[])[builder.SetUniqCover, builder.SetProductionTiles, builder.SetSuperCover])
        {
            choose(0);
            Press("Add to hand");
        }

        Press("Close");
        ((HexCoord[])[A, B, C]).Select(place => Lay(place).HexCoverData!.TileType)
            .ShouldBe([CoverRarityTypes.SuperPart, CoverRarityTypes.Production, CoverRarityTypes.Unique]);
    }

    [Fact]
    public void The_editor_leaves_no_save_and_a_level_plays_afterwards()
    {
        Lay(A);
        ShiftClick(A);
        // Picks the second entry of the menu's first dropdown before the editor starts again. The
        // new session must then carry predefined level data, and the old selection must be gone.
        Menu.GetNode("Level Editor").Content!.ScrollRect.GetAllInChildren<Dropdown>(includeInactive: true)[0].Value = 1;
        StartEditor();
        Session.GetCustomData().ShouldContainKey(GameManager.PredefineKey);
        _editor.SelectedHexes.ShouldBeEmpty();
        Lay(B);
        Manager.AddScore(1000); // They must not win anything.
        Press("Leave");
        Game.StepUntilInRealTime(() => Manager.GameState.Value == GameStates.MainMenu);
        // Nothing may be left under level -1, neither a save nor a main level.
        World.Require<SaveManager>().GetLevelSaveEntry(LevelTypes.Main, -1).ShouldBeNull();
        World.Require<LevelsManager>().GetMainLevelByProgress(-1).ShouldBeNull();

        // A normal level follows in the same world. The editor's marks must stay hidden, and the
        // bot must be able to win.
        AwaitLevel(() => Manager.StartLevel(LevelTypes.Main, 0, ""));
        _editor.Object.GetAllInChildren<MeshRenderer>().ShouldAllBe(mark => !mark.Enabled);
        AutoPlay.Create(new AutoPlaySettings(), GameScene.CreateBotMoves());
        Game.StepUntil(() => Session.IsComplete.Value, seconds: 0.1f);
    }

    private void StartEditor()
    {
        // On a second start the state is already Editor, so waiting for the state alone would end
        // at once. The changed session shows that the new start has happened.
        Session before = Session;
        Click("Level Editor", "Start Editor");
        Game.StepUntilInRealTime(() => Session != before && Manager.GameState.Value == GameStates.Editor);
        Game.Play(1);
    }

    /// <summary>
    /// Confirm is needed, since an unconfirmed tile is taken back when another is placed elsewhere.
    /// The test fails here if the grid has no tile at the place afterwards.
    /// </summary>
    private GameHex Lay(HexCoord place)
    {
        Choose(place);
        Press("Place tile");
        Press("Confirm");
        return Grid.GetGameHex(place).ShouldNotBeNull();
    }

    /// <summary>
    /// Taps the places in turn and checks that each became the current one, so a missed tap fails
    /// here and not in a later assertion. The last place stays chosen.
    /// </summary>
    private void Choose(params HexCoord[] places)
    {
        foreach (HexCoord place in places)
        {
            _player.Tap(place);
            _editor.CurGridPos.Value.ShouldBe(place);
        }
    }

    private void ShiftClick(params HexCoord[] places)
    {
        Game.Runtime.Input.Push(new KeyEvent(Key.LeftShift, IsDown: true));
        Choose(places);
        // Shift must be released, or later taps would still count as shift-clicks.
        Game.Runtime.Input.Push(new KeyEvent(Key.LeftShift, IsDown: false));
    }

    private void Press(string name)
    {
        Game.Tap(name);
        Game.Play(0.5f);
    }

    /// <summary>
    /// Sets the text directly without key events. The tests then press a button that applies the
    /// value.
    /// </summary>
    private void Type(string name, string text) => Game.Find(name).Require<TextField>().Text = text;
}
