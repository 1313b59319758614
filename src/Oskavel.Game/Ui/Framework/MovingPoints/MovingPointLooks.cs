/*
 * Builds the templates that RewardCollectParams stores when its Icon or Ring is set. Each template
 * sizes a node and adds an image that takes no hits, so clicks pass to what lies below. The ring's
 * two tweens start by themselves, so its creator only has to place it.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

internal static class MovingPointLooks
{
    private const float IconSize = 46;
    private static readonly PanelShape RingShape = new() { Radius = 60, Ring = 8 };

    /// <summary>An icon of content/icons.</summary>
    public static ITemplate<Component> Icon(string name) => NodeTemplate.Of(name, node =>
    {
        node.SizeDelta = new Vector2(IconSize);
        return node.Add(new Image { Sprite = Sprites.Get(name), KeepsAspect = true, TakesHits = false });
    });

    /// <summary>A ring that widens and fades.</summary>
    public static ITemplate<Component> Ring(Color color) => NodeTemplate.Of("Ring", node =>
    {
        // Both tweens share it, so the ring is fully faded when it reaches full size, before
        // ShowAmount destroys it after AmountDuration.
        const float Duration = 0.5f;
        node.SizeDelta = new Vector2(RingShape.Radius * 2);
        node.LocalScale = new Vector3(0.3f);
        node.Add(new AuthoredTween("Widen", static ring => ring.ScaleTo(1, Duration)) { PlaysAtStart = true });
        node.Add(new AuthoredTween("Fade", static ring => ring.Require<Image>().FadeTo(0, Duration).Ease(Ease.InQuad)) { PlaysAtStart = true });
        return node.Add(new Image { Sprite = Sprites.Panel(RingShape), Color = color, TakesHits = false });
    });
}
