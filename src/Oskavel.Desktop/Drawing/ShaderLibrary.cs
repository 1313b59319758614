using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// The shaders from content/shaders, compiled when they are first needed. One that fails is reported once, with its file
/// and line, and the plain one of its kind is drawn in its place.
/// </summary>
internal sealed class ShaderLibrary(GL gl, ContentFiles content) : IDisposable
{
    private readonly Dictionary<string, ShaderSource?> _sources = [];
    private readonly Dictionary<(string Name, string Defines), ShaderProgram?> _programs = [];

    public ShaderSource? SourceOf(string name)
    {
        if (!_sources.TryGetValue(name, out ShaderSource? source))
            _sources[name] = source = ShaderSource.Read(content, name);
        return source;
    }

    /// <summary>Returns null only when the fallback shader is broken too; then the object is not drawn.</summary>
    public ShaderProgram? Find(string name, string plain, string defines = "")
    {
        if (_programs.TryGetValue((name, defines), out ShaderProgram? program))
            return program;

        if (SourceOf(name) is { } source)
        {
            program = ShaderProgram.Compile(gl, source, defines, out string log);
            if (program == null)
                Log.Error($"The shader {name} can't be used: {source.Explain(log)}");
        }

        if (program == null && name != plain)
            program = Find(plain, plain, defines);
        _programs[(name, defines)] = program;
        return program;
    }

    public void Dispose()
    {
        foreach (ShaderProgram? program in _programs.Values)
            program?.Dispose();
    }
}
