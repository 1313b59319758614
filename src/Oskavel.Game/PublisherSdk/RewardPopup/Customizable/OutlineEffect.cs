using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>A line around the letters of a label, or along the edge of a panel. It is invisible until it gets a colour.</summary>
public sealed class OutlineEffect : Component
{
    private const float Widest = 12;

    private Label? _label;
    private Image? _ring;
    private float _radius;

    public Color EffectColor
    {
        get;
        set
        {
            field = value;
            Draw();
        }
    } = Color.Clear;

    /// <summary>The line is as wide as the horizontal distance.</summary>
    public Vector2 EffectDistance
    {
        get;
        set
        {
            field = value;
            Draw();
        }
    } = new(2, -2);

    /// <summary>Starts as the outline that the label already has, if any.</summary>
    public static OutlineEffect AddTo(Label label) => label.Node.Add(label.Outline > 0
        ? new OutlineEffect { EffectColor = label.OutlineColor, EffectDistance = new Vector2(label.Outline, -label.Outline), _label = label }
        : new OutlineEffect { _label = label });

    public static OutlineEffect AddTo(UiNode panel, PanelStyle style)
    {
        Image ring = panel.AddChild("Outline").Fill().Add<Image>(made => made.TakesHits = false);
        return panel.Add(new OutlineEffect { _ring = ring, _radius = style.Shape.Radius, EffectDistance = new Vector2(4, -4) });
    }

    private void Draw()
    {
        float width = EffectColor.A > 0 ? MathF.Min(MathF.Abs(EffectDistance.X), Widest) : 0;
        if (_label != null)
            (_label.Outline, _label.OutlineColor) = (width, EffectColor);
        if (_ring == null)
            return;

        _ring.Enabled = width > 0;
        new PanelStyle(new PanelShape { Radius = _radius, Ring = width }, EffectColor).ApplyTo(_ring);
    }
}
