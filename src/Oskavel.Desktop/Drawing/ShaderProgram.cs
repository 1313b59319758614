/*
 * Wraps a linked GL program and uploads its uniforms. Compile builds both stages from one source
 * and constructs an instance only when linking succeeds; the constructor then looks up locations
 * and ties samplers and the scene block to fixed slots. Uniforms whose names start with an
 * underscore are the ones that materials may set. The setters write to whichever program is
 * current, so Use has to come before them.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>A compiled shader, and the values that it takes from materials.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    /// <summary>
    /// The binding point where the buffer with the scene's values must be bound; it is the same for
    /// all programs, so switching programs needs no new binding.
    /// </summary>
    public const uint SceneBlock = 0;
    /// <summary>
    /// Textures must be bound to these units before drawing, as the constructor points the samplers
    /// at them once.
    /// </summary>
    public const int PictureUnit = 0;
    public const int ShadowUnit = 1;
    public const int RoofUnit = 2;

    private readonly GL _gl;
    private readonly uint _program;
    private readonly ShaderValue[] _values;
    private readonly int _shadowShare;
    private readonly int _canvasToClip;
    private readonly int _clip;
    /// <summary>
    /// What the last call of SetValues uploaded. GL keeps uniforms with the program, so they are
    /// still there when it is used again.
    /// </summary>
    private Material? _material;
    private int _materialVersion;
    private bool _hasOwnValues;

    private ShaderProgram(GL gl, uint program)
    {
        _gl = gl;
        _program = program;
        // Must happen before any material is applied, because the values found now become the
        // defaults.
        _values = [.. ReadValues()];
        gl.UseProgram(program);
        gl.Uniform1(gl.GetUniformLocation(program, "picture"), PictureUnit);
        gl.Uniform1(gl.GetUniformLocation(program, "shadows"), ShadowUnit);
        gl.Uniform1(gl.GetUniformLocation(program, "roofs"), RoofUnit);
        // A uniform that the shader lacks gets location -1, and GL ignores writes to that, so the
        // setters need no checks.
        _shadowShare = gl.GetUniformLocation(program, "shadowShare");
        _canvasToClip = gl.GetUniformLocation(program, "canvasToClip");
        _clip = gl.GetUniformLocation(program, "clip");
        uint block = gl.GetUniformBlockIndex(program, "Scene");
        // GL returns the highest uint as the index when the shader has no such block.
        if (block != uint.MaxValue)
            gl.UniformBlockBinding(program, block, SceneBlock);
    }

    /// <summary>Compiles both stages; on failure returns null and the compiler's log.</summary>
    public static ShaderProgram? Compile(GL gl, ShaderSource source, string defines, out string log)
    {
        uint program = gl.CreateProgram();
        // Attach returns null on success, so the fragment stage is compiled only if the vertex
        // stage was, and an empty log means that both were.
        log = Attach(ShaderType.VertexShader, "#define VERTEX\n") ?? Attach(ShaderType.FragmentShader, "#define FRAGMENT\n") ?? "";
        if (log.Length == 0)
        {
            gl.LinkProgram(program);
            if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) != 0)
                return new ShaderProgram(gl, program);
            log = gl.GetProgramInfoLog(program);
        }

        gl.DeleteProgram(program);
        return null;

        string? Attach(ShaderType type, string stage)
        {
            uint shader = gl.CreateShader(type);
            gl.ShaderSource(shader, source.TextWith(stage + defines));
            gl.CompileShader(shader);
            string? failure = gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0 ? gl.GetShaderInfoLog(shader) : null;
            gl.AttachShader(program, shader);
            // Only marks the shader; it is deleted together with the program.
            gl.DeleteShader(shader);
            return failure;
        }
    }

    public bool HasValues => _values.Length > 0;

    public void Use() => _gl.UseProgram(_program);

    public void SetShadowShare(float share) => _gl.Uniform1(_shadowShare, share);

    /// <summary>Where a canvas lies, and the part of it that is not clipped away.</summary>
    public void SetCanvas(Matrix4x4 toClip, Rect clip)
    {
        // Not transposed: the rows of this matrix, made for row vectors, are read by GL as
        // columns, which suits a shader that multiplies matrix by column vector.
        _gl.UniformMatrix4(_canvasToClip, 1, false, (float*)&toClip);
        // Passes two opposite corners, not a corner and a size.
        _gl.Uniform4(_clip, clip.X, clip.Y, clip.XMax, clip.YMax);
    }

    /// <summary>Sets the material's values, then the overrides of the single drawable.</summary>
    public void SetValues(Material material, ReadOnlySpan<KeyValuePair<string, Vector4>> ownValues)
    {
        // Overrides in the previous call also force an upload; otherwise the next drawable with
        // the same material would inherit them.
        if (_material == material && _materialVersion == material.Version && !_hasOwnValues && ownValues.Length == 0)
            return;

        _material = material;
        _materialVersion = material.Version;
        _hasOwnValues = ownValues.Length > 0;
        foreach (ShaderValue value in _values)
        {
            // A value that the material doesn't set must still be written, or that of the previous
            // material would remain.
            Vector4 number = material.Values.TryGetValue(value.Name, out Vector4 set) ? set : value.Default;
            foreach ((string name, Vector4 own) in ownValues)
            {
                if (name == value.Name)
                    number = own;
            }

            Set(value, number);
        }
    }

    /// <summary>
    /// Uploads as many leading components as the type holds; a float takes X and drops the rest.
    /// </summary>
    private void Set(ShaderValue value, Vector4 number)
    {
        switch (value.Type)
        {
            case UniformType.Float:
                _gl.Uniform1(value.Location, number.X);
                break;
            case UniformType.FloatVec2:
                _gl.Uniform2(value.Location, number.X, number.Y);
                break;
            case UniformType.FloatVec3:
                _gl.Uniform3(value.Location, number.X, number.Y, number.Z);
                break;
            default:
                _gl.Uniform4(value.Location, number);
                break;
        }
    }

    private List<ShaderValue> ReadValues()
    {
        List<ShaderValue> values = [];
        int count = _gl.GetProgram(_program, ProgramPropertyARB.ActiveUniforms);
        for (uint i = 0; i < count; i++)
        {
            string name = _gl.GetActiveUniform(_program, i, out _, out UniformType type);
            if (!name.StartsWith('_'))
                continue;

            int location = _gl.GetUniformLocation(_program, name);
            // GL writes only the components that the uniform has and the others stay zero, so a
            // float of 0.5 is kept as (0.5, 0, 0, 0).
            Vector4 number = default;
            _gl.GetUniform(_program, location, (float*)&number);
            values.Add(new ShaderValue(name, location, type, number));
        }

        return values;
    }

    public void Dispose() => _gl.DeleteProgram(_program);
}
