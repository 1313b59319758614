/*
 * Checks rules that span the interface: popups of the configured skins build without logging
 * errors, a card with a very long text fits a wide and a tall screen, and a game at rest takes no
 * memory, with or without an open popup.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Tests.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Ui.Framework;

/// <summary>What holds for all that is shown.</summary>
public sealed class InterfaceTests : SamplePopupsFixture
{
    [Fact]
    public void Every_popup_of_every_skin_has_all_its_parts()
    {
        // The templates are created straight in the container, without opening them, so no popup
        // needs its data here.
        foreach (ITemplate<Popup> template in World.Require<UIManager>().Config.SetConfigurations.SelectMany(skin => skin.PopupPrefabs))
            template.Create(Popups.Container);
        Game.Step(2);
        Game.Lines.Where(line => line.Level == LogLevel.Error).ShouldBeEmpty();
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void A_card_stays_on_the_screen_however_long_its_text_is(int width, int height)
    {
        Game.Runtime.Screen.Set(width, height);
        Popups.Open<NotePopup, string>(string.Join(' ', Enumerable.Repeat("and so they lived on,", 100)));
        Game.Play(Moment);
        UiNode card = Game.FindNode("Card");
        // These are opposite corners of the card, so if both lie on the screen the whole upright
        // rectangle does.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(0, 0), (1, 1)])
        {
            Vector2 corner = TestGame.PointOn(card, x, y);
            corner.X.ShouldBeInRange(0, width);
            corner.Y.ShouldBeInRange(0, height);
        }
    }

    [Fact]
    public void At_rest_it_takes_no_memory()
    {
        // Two seconds let the movements come to rest before the 30 frames are measured.
        Game.Play(2);
        Game.MemoryTaken(frames: 30).ShouldBe(0);
        Popups.Open<NotePopup, string>("Read this");
        Game.Play(2);
        Game.MemoryTaken(frames: 30).ShouldBe(0);
    }
}
