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

    // The height of the bright line of a glossy face.
    private const float Highlight = 3f;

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

        // The lip lies only along the lower edge, so a panel as wide as two radii is round.
        var corners = new Insets(Edge - Shape.Lip + Reach) { Bottom = Edge + Reach };
        painter.Stretched(place.Grow(Reach), picture, Size, corners, color);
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

        if (Shape.Lip > 0 || Shape.Rim > 0)
        {
            paint.Color = Shade(1 - Shape.LipShade);
            canvas.DrawRoundRect(panel, Shape.Radius, Shape.Radius, paint);
            panel.Bottom -= Shape.Lip;
            panel.Inflate(-Shape.Rim, -Shape.Rim);
        }

        float radius = Shape.Radius - Shape.Rim;
        paint.Color = SKColors.White;
        canvas.DrawRoundRect(panel, radius, radius, paint);
        if (Shape.Gloss > 0)
            DrawGloss(canvas, panel, radius, paint);
    }

    private void DrawGloss(SKCanvas canvas, SKRect face, float radius, SKPaint paint)
    {
        using var outline = new SKRoundRect(face, radius);
        canvas.ClipRoundRect(outline, antialias: true);
        face.Offset(0, Highlight);
        using SKShader shading = SKShader.CreateLinearGradient(
            new SKPoint(0, face.Top), new SKPoint(0, face.Bottom), [Shade(Shape.Gloss * 0.45f), Shade(Shape.Gloss)], SKShaderTileMode.Clamp);
        paint.Shader = shading;
        canvas.DrawRoundRect(face, radius, radius, paint);
    }

    /// <summary>White, darkened by a fraction. A warm shade loses more blue than red.</summary>
    private SKColor Shade(float darkness)
    {
        return new SKColor(Channel(-0.4f), Channel(0.1f), Channel(0.8f));

        byte Channel(float lean) => (byte)(Math.Clamp(1 - darkness * (1 + lean * Shape.Warmth), 0, 1) * 255);
    }
}
