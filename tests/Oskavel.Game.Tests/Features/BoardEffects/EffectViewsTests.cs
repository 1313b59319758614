/*
 * Checks what the player sees of board effects: icons, counts, tooltips, 3D models, schemes,
 * locked areas and their flags. The tests lay effects in the model, let animations run with Pass,
 * and then look in two scene trees. MainView holds the hex views on the board, while Screen holds
 * the canvas with labels and icons. Much is compared through TextsOf, which lists the label texts
 * in the order of the tree, so a change in the order of children can fail a test. Several tests
 * share the small locked area laid by LayKeyArea.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects;
using Oskavel.Game.Features.BoardEffects.Items;
using Oskavel.Game.Features.BoardEffects.Items.Locks;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Tests.Features.BoardEffects;

public sealed class EffectViewsTests : EffectRulesFixture
{
    private static readonly HexCoord Flag = At(-2), Vault = At(-3);

    private BoardEffectsMainView MainView => Manager.MainView!;

    private SceneObject Screen => Game.Find("Board effects_Canvas");

    /// <summary>
    /// New effects are built on each read, so tests share no instances. The counts run from 2 to 9
    /// without a repeat, so each label tells which effect it belongs to.
    /// </summary>
    private static EffectBase[] Rewards =>
    [
        new MultiplyAllEffect(2), new TilesAddEffect(3), new SoftAddEffect(4), new HardAddEffect(5), new ScoreAddEffect(6),
        new TileCopyEffect(7), new CoverTypeAddEffect(8, CoverTypes.Water), new KeysForLocksEffect(9, 5),
    ];

    [Fact]
    public void Each_reward_has_its_own_icon_its_count_and_its_line_in_the_tooltip()
    {
        Lay(new Hex(At(1), Rewards));
        Pass(0.2f);

        TextsOf(Screen).ShouldBe(["x2", "3", "4", "5", "6", "7", "8", "9"]);
        Screen.GetAllInChildren<Image>().Select(image => image.Sprite).OfType<IconSprite>().Distinct().Count().ShouldBe(8);
        Screen.RequireInChildren<KeysForLocksHexViewItem>().KeyImage.Sprite.ShouldBe(Sprites.Get("effects/key-diamond"));
        string tooltip = Controller.GetTooltipText(ConfigAssets.Get<TooltipManagerConfig>(), At(1));
        // Eight rewards give nine different lines, one more than there are effects.
        tooltip.Split('\n').Distinct().Count().ShouldBe(9);
        tooltip.ShouldNotContain("_");
    }

    [Fact]
    public void Models_stand_in_a_circle_and_rise_over_the_tile_that_would_collect_them()
    {
        // This first read also builds the site, so the switch below is set in a game that is
        // already running, but before Lay makes any views.
        Model.Hexes.ShouldBeEmpty();
        QuendleExt.GetQuendleGameConfig().game_feature_boardeffects_ui3dpriority_enabled = 1;
        Lay(new Hex(Start, Rewards));
        SceneObject models = MainView.GetHexView(Start)!.ModifiersRoot;
        models.Children.Select(item => item.LocalPosition).Distinct().Count().ShouldBe(8);
        // With the models on, the canvas shows no counts at all.
        TextsOf(Screen).ShouldBeEmpty();

        // Put leaves the tile pending, which lifts the models of the cell it covers. Cancelling
        // lowers them at once, without a Pass.
        Put(Start);
        Pass(0.5f);
        models.Position.Y.ShouldBeGreaterThan(0.5f);
        Site.Manager.CancelGameHexManipulation();
        models.Position.Y.ShouldBeLessThan(0);

        // Applying the tile collects the effects, and their view goes with them.
        Place(Start);
        MainView.GetHexView(Start).ShouldBeNull();
    }

    [Fact]
    public void A_scheme_shows_on_an_empty_cell_and_adds_to_the_count_of_its_kind()
    {
        Lay(new Hex(At(1), new SoftAddEffect(3)));
        HexCoverData tile = Field();
        // The tile lies on Start, the zero coordinate, so the offsets of the scheme are also board
        // cells. At(1) then shows 3 + 2 = 5, and the empty At(-1) shows 7.
        tile.AddBoardEffects([new Hex(At(1), new SoftAddEffect(2)), new Hex(At(-1), new TilesAddEffect(7))]);

        Put(Start, tile);
        TextsOf(Screen).ShouldBe(["5", "7"], ignoreOrder: true);
        MainView.Object.GetInChildren<SchemeView>().ShouldNotBeNull();

        // Cancelling takes back only what the scheme added, so the laid 3 is left.
        Site.Manager.CancelGameHexManipulation();
        TextsOf(Screen).ShouldBe(["3"]);
        MainView.Object.GetInChildren<SchemeView>().ShouldBeNull();
    }

    [Fact]
    public void A_flag_lists_its_area_counts_the_keys_and_uncovers_the_rewards()
    {
        LayKeyArea();
        FlagForLocksHexViewItem sign = Screen.RequireInChildren<FlagForLocksHexViewItem>();
        // The sign lists the rewards of the vault, 10 and 5, and then the 2 keys that are still
        // needed.
        TextsOf(sign.Object).ShouldBe(["10", "5", "2"]);
        Vector3.Distance(Model.GetHex(Flag)!.GetEffect<FlagForLocksEffect>()!.AreaCenter, Flag.WorldPosition()).ShouldBeLessThan(1);

        Place(Start);
        // The cell under the tile held one key, so the count falls from 2 to 1 and a "-1" drop
        // label appears beside it.
        TextsOf(sign.Object).ShouldBe(["10", "5", "1", "-1"]);
        sign.Animator.State.ShouldBe(FlagHexViewItem.TryUnlock);

        // This cell holds 4 keys where only 1 is missing. The count stops at 0 and does not go
        // below.
        Place(At(1));
        Pass(0.6f);
        sign.AmountLabel.Text.ShouldBe("0");
        Site.World.Find<ThrowingView>().ShouldNotBeNull();

        // Once the opening is over, the flag's view is gone and the vault shows its own rewards as
        // an ordinary cell.
        Pass(1.5f);
        MainView.GetHexView(Flag).ShouldBeNull();
        MainView.GetHexView(Vault)!.LockedGround.IsActive.ShouldBeFalse();
        TextsOf(Screen).ShouldBe(["5", "10"]);
    }

    [Fact]
    public void A_resumed_flag_shows_its_count_without_a_drop_and_a_restart_while_it_opens_leaves_nothing()
    {
        LayKeyArea();
        Place(Start);
        Resume();
        // The count of 1 is restored, without the "-1" label that a key collected in play would
        // add.
        TextsOf(Screen.RequireInChildren<FlagForLocksHexViewItem>().Object).ShouldBe(["10", "5", "1"]);

        Place(At(1));
        // The restart falls into the opening, which in the test above is over after 2.1 s. The
        // wait of 2 s afterwards gives leftovers of it the time to appear.
        Pass(0.5f);
        Restart();
        Pass(2);
        MainView.Object.Children.ShouldBeEmpty();
        TextsOf(Screen).ShouldBeEmpty();
    }

    [Fact]
    public void Brambles_that_grow_back_on_a_cleared_cell_are_shown_again()
    {
        Lay(new Hex(At(1), new BoundBlockEffect(9, 9)), new Hex(At(2), new BoundBlockEffect(2, 9)));
        Place(Start);
        // A cell without any view passes as well, since ?. then skips the whole assertion.
        MainView.GetHexView(At(1))?.Object.GetInChildren<BoundBlockHexViewItem>().ShouldBeNull();

        // The second tile touches neither bramble cell, so the growth back onto At(1) comes with
        // the turn.
        Place(At(-1));
        MainView.GetHexView(At(1))!.Object.GetInChildren<BoundBlockHexViewItem>().ShouldNotBeNull();
    }

    [Fact]
    public void Switching_off_removes_views_signs_and_pointers()
    {
        LayKeyArea();
        Site.World.Find<KeyTargetPointerOffScreen>().ShouldNotBeNull();

        Manager.SetEnable(false, devLockState: false);
        Pass(0.2f);
        Site.World.Find<HexView>().ShouldBeNull();
        Site.World.Find<HexViewItem>().ShouldBeNull();
        Site.World.Find<KeyTargetPointerOffScreen>().ShouldBeNull();
    }

    [Fact]
    public void The_results_show_the_land_alone_and_who_builds_on_has_the_cells_back()
    {
        LayKeyArea();
        Game.Step(1);
        // The cells grow in: after a single step they are below half their size, and 0.6 s later
        // they are full.
        SizesSeen().ShouldAllBe(size => size < 0.5f);
        Pass(0.6f);
        SizesSeen().ShouldBe([1, 1, 1, 1, 1, 1, 1]);

        // Two rounds show that hiding and returning can be repeated. Each round uses its own new
        // cell, At(2) and then At(3).
        for (int times = 0; times < 2; times++)
        {
            Site.Manager.SetGameState(GameStates.LevelResults);
            // The effect is created after the switch to the results, so its view must join the
            // others in shrinking and come back with them.
            Model.CreateEffect(At(2 + times), new SoftAddEffect(1)); // It was still flying.
            SizesSeen().ShouldAllBe(size => size == 1);
            Pass(0.6f);
            SizesSeen().ShouldAllBe(size => size == 0);

            Site.Manager.SetGameState(GameStates.Game);
            Pass(0.6f);
            SizesSeen().ShouldAllBe(size => size == 1);
            MainView.GetHexView(At(2 + times)).ShouldNotBeNull();
        }

        MainView.GetHexView(Flag)!.LockedGround.IsActive.ShouldBeTrue();
        // The five texts of the key area are unchanged, and the last two are the soft effects
        // added by the two rounds.
        TextsOf(Screen).ShouldBe(["1", "4", "10", "5", "2", "1", "1"]);

        // Gives the scales of the hex views first and then those of the label containers, read
        // anew at each call.
        IEnumerable<float> SizesSeen() => MainView.Object.GetAllInChildren<HexView>().Select(cell => cell.Object.LocalScale.X)
            .Concat(Screen.GetAllInChildren<BoardEffectsHexUi>().Select(items => items.Container.LocalScale.X));
    }

    [Fact]
    public void The_sign_of_a_ring_stands_on_its_flag_and_that_of_a_disc_in_its_middle()
    {
        // The middle cell, At(3), is not part of the ring, so a sign there would stand outside the
        // area. It goes to the flag instead. With At(3) added, the middle belongs to the area and
        // wins over the flag.
        List<Hex> ring = [.. HexCoord.SingleRing(At(3), 1).Select(place => new Hex(place))];
        ring[2].AddEffect(new FlagForLocksTurnEffect(3, 1));

        HexView.GetAreaCentre(ring).ShouldBe(ring[2].HexCoord.WorldPosition());
        Vector3.Distance(HexView.GetAreaCentre([.. ring, new Hex(At(3))]), At(3).WorldPosition()).ShouldBeLessThan(0.001f);
    }

    [Fact]
    public void In_an_upright_window_the_signs_are_about_as_large_as_in_a_wide_one()
    {
        LayKeyArea();
        Pass(3);
        float size = SizeOfSigns();

        // The size is measured after 3 s in both windows, so that the camera and signs have time
        // to settle.
        Game.Runtime.Screen.Set(720, 1280);
        Pass(3);
        SizeOfSigns().ShouldBe(size, 0.1f);

        float SizeOfSigns() => Screen.RequireInChildren<BoardEffectsHexUi>().Object.LocalScale.X;
    }

    private static string[] TextsOf(SceneObject root) => [.. root.GetAllInChildren<Label>().Select(label => label.Text)];

    /// <summary>
    /// Two cells with 1 and 4 keys, and beside each other a flag that needs 2 keys and a locked
    /// vault with two rewards. Tiles on Start and then At(1) open it in two steps.
    /// </summary>
    private void LayKeyArea() => Lay(
        new Hex(Start, new KeysForLocksEffect(1, 2)),
        new Hex(At(1), new KeysForLocksEffect(4, 2)),
        new Hex(Flag, new FlagForLocksEffect(0, 2, 2, 1)),
        new Hex(Vault, new LockWithKeysEffect(0, 2, 2, 1), new SoftAddEffect(5), new ScoreAddEffect(10)));
}
