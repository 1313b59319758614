using SkiaSharp;

namespace Oskavel.Engine.Ui.Drawing;

/// <summary>Something that can be drawn at any size.</summary>
internal interface IDrawnPicture
{
    void Draw(SKCanvas canvas, int width, int height);
}
