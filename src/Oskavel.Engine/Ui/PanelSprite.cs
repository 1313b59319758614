using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui.Drawing;
using SkiaSharp;

namespace Oskavel.Engine.Ui;

/// <summary>A panel drawn after a recipe. Its corners keep their size, and its shadow lies around the node.</summary>
public sealed class PanelSprite(PanelShape shape) : Sprite("Panel"), IDrawnPicture
{
    public PanelShape Shape { get; } = shape;

    public override Vector2 Size => new(2 * (Edge + Reach) + Middle);

    // What stretches: a piece of the panel that looks the same all along.
    private const float Middle = 2f;

    /// <summary>From the panel's side to where it looks the same all along.</summary>
    private float Edge => MathF.Max(Shape.Radius, Shape.Ring) + Shape.Lip;

    /// <summary>How far the shadow reaches beyond the panel.</summary>
    private float Reach => Shape.Shadow > 0 ? Shape.Shadow + MathF.Abs(Shape.ShadowDrop) : 0f;

    public override Picture At(Vector2 size, float density)
    {
        int pixels = (int)MathF.Ceiling(Size.X * density);
        return Atlas.Current.Get(this, pixels, pixels);
    }

    public override void Paint(Painter painter, Rect place, Color color)
    {
        Picture picture = At(place.Size, painter.Density);
        painter.Stretched(place.Grow(Reach), picture, Size, new Insets(Edge + Reach), color);
    }

    void IDrawnPicture.Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Scale(width / Size.X);
        SKRect panel = SKRect.Create(Reach, Reach, Size.X - 2 * Reach, Size.X - 2 * Reach);
        using var paint = new SKPaint { IsAntialias = true };
        if (Shape.Shadow > 0)
        {
            paint.Color = SKColors.Black.WithAlpha((byte)(Shape.ShadowOpacity * 255));
            // A blur fades out within about two of its sigmas.
            using SKMaskFilter blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Shape.Shadow / 2f);
            paint.MaskFilter = blur;
            SKRect shadow = panel;
            shadow.Offset(0, Shape.ShadowDrop);
            canvas.DrawRoundRect(shadow, Shape.Radius, Shape.Radius, paint);
            paint.MaskFilter = null;
        }

        if (Shape.IsHole)
        {
            canvas.Clear(SKColors.White);
            paint.BlendMode = SKBlendMode.DstOut;
            canvas.DrawRoundRect(panel, Shape.Radius, Shape.Radius, paint);
            return;
        }

        if (Shape.Ring > 0)
        {
            paint.Color = SKColors.White;
            paint.IsStroke = true;
            paint.StrokeWidth = Shape.Ring;
            panel.Inflate(-Shape.Ring / 2, -Shape.Ring / 2);
            canvas.DrawRoundRect(panel, Shape.Radius - Shape.Ring / 2, Shape.Radius - Shape.Ring / 2, paint);
            return;
        }

        if (Shape.Lip > 0)
        {
            byte shade = (byte)(Shape.LipShade * 255);
            paint.Color = new SKColor(shade, shade, shade);
            canvas.DrawRoundRect(panel, Shape.Radius, Shape.Radius, paint);
            panel.Bottom -= Shape.Lip;
        }

        paint.Color = SKColors.White;
        canvas.DrawRoundRect(panel, Shape.Radius, Shape.Radius, paint);
    }
}
