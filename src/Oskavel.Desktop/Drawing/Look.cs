using Oskavel.Engine.Graphics;

namespace Oskavel.Desktop.Drawing;

/// <summary>A material with its compiled shader programs.</summary>
internal sealed class Look(ShaderLibrary shaders, Material material, int number)
{
    public const string PlainShader = "Solid";

    private string? _shader;
    private bool _hasPicture;

    public Material Material { get; } = material;

    /// <summary>Identifies the look in the sort key of a batch.</summary>
    public int Number { get; } = number;

    public ShaderProgram? Program { get; private set; }

    /// <summary>Most share the default shadow shader, so that their shadows are drawn together.</summary>
    public ShaderProgram? ShadowProgram { get; private set; }

    public bool IsTransparent { get; private set; }
    public bool IsTwoSided { get; private set; }

    /// <summary>Follows a material that has changed its shader or got a picture.</summary>
    public void Refresh()
    {
        bool hasPicture = Material.Texture != null;
        if (ReferenceEquals(_shader, Material.Shader) && _hasPicture == hasPicture)
            return;

        _shader = Material.Shader;
        _hasPicture = hasPicture;
        ShaderSource? source = shaders.SourceOf(_shader);
        IsTransparent = source is { IsTransparent: true };
        IsTwoSided = source is { IsTwoSided: true };
        Program = shaders.Find(_shader, PlainShader, hasPicture ? "#define PICTURE\n" : "");
        ShadowProgram = shaders.Find(source is { MovesCorners: true } ? _shader : PlainShader, PlainShader, "#define SHADOW\n");
    }
}
