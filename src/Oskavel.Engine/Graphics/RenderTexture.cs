namespace Oskavel.Engine.Graphics;

/// <summary>A picture that a camera draws into. It keeps the last picture when the camera is switched off.</summary>
public sealed class RenderTexture(int width, int height, string name = "Target") : Texture(width, height, name);
