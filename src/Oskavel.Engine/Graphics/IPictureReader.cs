namespace Oskavel.Engine.Graphics;

/// <summary>Fetches what cameras have drawn from the graphics card. The renderer serves it.</summary>
public interface IPictureReader
{
    /// <summary>Returns a copy of the target's last picture, with its pixels.</summary>
    Texture Read(RenderTexture target);
}
