using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.PublisherSdk.InPlay;

/// <summary>What the player sees of an in-play advertisement: a card that says that it is simulated.</summary>
internal sealed class InPlayCard : Component
{
    public static readonly Template<InPlayCard> Template = NodeTemplate.Of("In-play advertisement", root =>
    {
        root.Add<Image>(Theme.Current.Card.ApplyTo);
        Label label = root.AddText(Quendle.getLocalizedString("qn_ad_in_play"));
        label.Node.Fill(new Insets(12));
        label.FitsRoom = true;
        return root.Add<InPlayCard>();
    });

    /// <param name="area">In points, from the bottom left corner of the screen.</param>
    public void Cover(Rect area)
    {
        Screen screen = Runtime.Current.Screen;
        Vector2 whole = new Vector2(screen.Width, screen.Height) / InPlayService.PixelsPerPoint;
        UiNode node = ((UiNode)Object).Fill();
        (node.AnchorMin, node.AnchorMax) = (area.Min / whole, (area.Min + area.Size) / whole);
    }
}
