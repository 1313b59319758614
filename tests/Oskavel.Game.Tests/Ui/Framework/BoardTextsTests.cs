/*
 * Checks the texts and items that are shown over points of the board: when they pay, how they fade
 * and how they stay in view. Show puts up one text whose callback counts into _paid, and returns
 * the item it finds in the world. The tests then play the game on and read that item, which goes
 * to a pool and is handed out again for later texts.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Tests.Ui.Framework;

public sealed class BoardTextsTests : FirstLevelFixture
{
    private static readonly Vector3 FarRight = new(60, 0, 60);

    /// <summary>
    /// Runs on through a whole test without a reset, so the 1 expected after the change of level is
    /// still the payment of the first text.
    /// </summary>
    private int _paid;

    private UITextManager Texts => World.Require<UITextManager>();

    [Fact]
    public void A_text_pays_when_its_time_is_up_but_not_into_the_next_level()
    {
        Show(Vector3.Zero);
        Game.Play(2);
        _paid.ShouldBe(1);

        RotationDisableUITextItem again = Show(Vector3.Zero);
        Session before = Session;
        Manager.StartNewEndless(DifficultyTypes.Normal, Session.GenerationRule, Session.Biome.Value);
        Game.StepUntil(() => Session != before);
        again.InPool.Value.ShouldBeTrue();
        Game.Play(3);
        _paid.ShouldBe(1);
    }

    [Fact]
    public void A_text_fades_when_its_time_is_up_and_comes_back_in_full()
    {
        RotationDisableUITextItem text = Show(Vector3.Zero);
        Group look = text.Require<Group>();
        // A tenth of a second past its time the text is partly faded, and 0.2 seconds later it is
        // in the pool, so the fade has to end within 0.3 seconds.
        Game.Play(text.ShowDuration + 0.1f);
        look.Alpha.ShouldBeInRange(0.01f, 0.9f);
        Game.Play(0.2f);
        text.InPool.Value.ShouldBeTrue();

        Show(Vector3.Zero).ShouldBe(text);
        Game.Play(0.2f);
        (look.Alpha, text.Object.IsActive).ShouldBe((1, true));

        // Takes the text away while its alpha is 1, so the next showing has to set the alpha back
        // to 0 itself.
        Texts.Clear();
        Show(Vector3.Zero).ShouldBe(text);
        look.Alpha.ShouldBe(0, "it fades in also where it was in full when its level ended");
    }

    [Fact]
    public void A_text_over_a_point_out_of_view_stays_readable_at_the_edge()
    {
        RotationDisableUITextItem text = Show(FarRight);
        Game.Step();
        var screen = (UiNode)Texts.Object;
        screen.Rect.Contains(screen.RectOf(text.MessageText.Node).Max).ShouldBeTrue();
    }

    [Fact]
    public void A_text_keeps_clear_of_the_HUD()
    {
        RotationDisableUITextItem text = Show(FarRight);
        Game.Step();
        Rect bubble = ((UiNode)Texts.Object).RectOf((UiNode)text.MessageText.Node.Parent!);
        World.Require<HudLayout>().FindWayInwards(bubble).ShouldBe(Vector2.Zero);
    }

    [Fact]
    public void An_item_follows_its_point_for_its_life_time()
    {
        World.Require<UiItemsManager>().ShowInWorldPos(FarRight, new UITemplate<UIScreenItem>());
        // The two stretches of 2.9 and 0.2 seconds enclose the item's life time: it must still be
        // there after the first and gone after 3.1 seconds.
        Game.Play(2.9f);
        World.Require<UIScreenItem>().Object.LocalPosition.X.ShouldBe(((UiNode)Texts.Object).Rect.XMax, 0.1f);
        Game.Play(0.2f);
        World.Find<UIScreenItem>().ShouldBeNull();
    }

    private RotationDisableUITextItem Show(Vector3 place)
    {
        Texts.Show(FrozenTileText.Template, place, item => item.SetData("Text"), () => _paid++);
        return World.Require<RotationDisableUITextItem>();
    }
}
