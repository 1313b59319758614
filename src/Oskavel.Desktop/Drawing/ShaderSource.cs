using System.Text;
using System.Text.RegularExpressions;
using Oskavel.Engine.Storage;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// A shader file with all that it includes. One file holds both stages and says by pragmas how the surface is drawn:
/// "transparent" (over what lies behind it, from back to front), and "two-sided".
/// </summary>
internal sealed partial class ShaderSource
{
    private readonly List<string> _files = [];
    private readonly StringBuilder _text = new();

    private ShaderSource(string name) => Name = name;

    public string Name { get; }
    public bool IsTransparent { get; private set; }
    public bool IsTwoSided { get; private set; }

    /// <summary>It moves the vertices of meshes, so its shadow needs the same shader.</summary>
    public bool MovesCorners { get; private set; }

    /// <summary>
    /// Returns null when a file is missing; <see cref="ContentFiles"/> logs it. What is included more than once stands in the text once.
    /// </summary>
    public static ShaderSource? Read(ContentFiles content, string name)
    {
        var source = new ShaderSource(name);
        return source.Include(content, $"shaders/{name}.glsl") ? source : null;
    }

    public string TextWith(string defines) => $"#version 330 core\n{defines}{_text}";

    /// <summary>The compiler's log with the files' names in place of their numbers.</summary>
    public string Explain(string log) => Location().Replace(log.Trim(), match =>
    {
        int file = int.Parse(match.Groups[1].Value);
        return file < _files.Count ? $"content/{_files[file]}:{match.Groups[2].Value}" : match.Value;
    });

    private bool Include(ContentFiles content, string file)
    {
        if (_files.Contains(file))
            return true;
        if (content.ReadText(file) is not { } text)
            return false;

        int number = _files.Count;
        _files.Add(file);
        _text.Append($"#line 1 {number}\n");
        int lineNumber = 0;
        foreach (string line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            lineNumber++;
            if (IncludeLine().Match(line) is { Success: true } include)
            {
                if (!Include(content, $"shaders/{include.Groups[1].Value}"))
                    return false;
                _text.Append($"#line {lineNumber + 1} {number}\n");
                continue;
            }

            IsTransparent |= line.StartsWith("#pragma transparent", StringComparison.Ordinal);
            IsTwoSided |= line.StartsWith("#pragma two-sided", StringComparison.Ordinal);
            MovesCorners |= line.StartsWith("#define MOVES", StringComparison.Ordinal);
            _text.Append(line).Append('\n');
        }

        return true;
    }

    [GeneratedRegex("""^\s*#include\s+"([^"]+)"\s*$""")]
    private static partial Regex IncludeLine();

    // Each driver vendor formats "file and line" differently: 0:12(5), 0(12), 0:12.
    [GeneratedRegex("""\b(\d+)[:(](\d+)\b\)?""")]
    private static partial Regex Location();
}
