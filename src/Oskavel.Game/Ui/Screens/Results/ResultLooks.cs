using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>What the parts of the Contemporary result card share.</summary>
internal static class ResultLooks
{
    /// <summary>The width of the card's content.</summary>
    public const float InnerWidth = 440;

    /// <summary>The width of each line beside a caption.</summary>
    public const float CaptionLine = 90;

    /// <summary>Golden rays that turn slowly around the middle of the parent.</summary>
    public static void AddRays(this UiNode parent, float side)
    {
        UiNode rays = parent.AddIcon("skin/rays", side).Node;
        rays.Add(new AuthoredTween("Turn", static node => node.TurnBy(new Vector3(0, 0, -360), 40).Ease(Ease.Linear).LoopForever()) { PlaysAtStart = true });
    }

    /// <summary>An icon on a large medal in front of rays. Returns the icon.</summary>
    public static Image AddEmblem(this UiNode part, string icon, Color color)
    {
        UiNode place = part.AddChild(new UiNode("Emblem") { SizeDelta = new Vector2(InnerWidth, 180) });
        place.AddRays(260);
        return place.AddMedal(144, color).Node.AddIcon(icon, 84);
    }
}
