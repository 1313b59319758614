/*
 * Creates the visual of each configured map chunk and writes the triangle and vertex counts of its
 * drawables to /tmp/count.txt. It asserts nothing, so it fails only when something throws.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Core;
using System.Diagnostics;

namespace Oskavel.Game.Tests.Levels.LevelMap;

public sealed class TmpTests : IDisposable
{
    private readonly TestGame _game = new();
    public void Dispose() => _game.Dispose();

    [Fact]
    public void Count()
    {
        var text = new System.Text.StringBuilder();
        foreach (var info in ConfigAssets.Get<MapConfig>().ChunkVisualInfos)
        {
            var chunk = info.VisualPrefab!.Create();
            // Started after Create and once per chunk, so the times add up within a chunk and
            // leave out its creation.
            var watch = Stopwatch.StartNew();
            foreach (var d in chunk.Object.GetAllInChildren<Drawable>())
                text.AppendLine($"{info.ChunkName} {d.Object.Name} tris {d.Shape!.Indices.Length / 3} verts {d.Shape.Positions.Length} at {watch.ElapsedMilliseconds} ms");
        }
        File.WriteAllText("/tmp/count.txt", text.ToString());
    }
}
