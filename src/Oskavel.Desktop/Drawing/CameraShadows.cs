using Oskavel.Engine.Graphics;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>The shadow maps of the cameras that drew last, so that a still scene can keep them.</summary>
internal sealed class CameraShadows(GL gl, bool isLean) : IDisposable
{
    private const int MostCameras = 3;

    // The most recently used comes first.
    private readonly List<(Camera? Camera, ShadowMap Sun, ShadowMap Roofs)> _maps = [];

    public (ShadowMap Sun, ShadowMap Roofs) Of(Camera camera)
    {
        ForgetDestroyed();
        int index = 0;
        while (index < _maps.Count && _maps[index].Camera != camera)
            index++;

        // The roofs' map is coarse, because shadows from sky light have no sharp edges.
        if (index == _maps.Count && index < MostCameras)
            _maps.Add((null, new ShadowMap(gl, isLean ? 1024 : 1536), new ShadowMap(gl, 160)));
        index = Math.Min(index, MostCameras - 1);
        (_, ShadowMap sun, ShadowMap roofs) = _maps[index];
        _maps.RemoveAt(index);
        _maps.Insert(0, (camera, sun, roofs));
        return (sun, roofs);
    }

    // A reference to a destroyed camera would keep its whole scene in memory.
    private void ForgetDestroyed()
    {
        for (int i = 0; i < _maps.Count; i++)
        {
            if (_maps[i].Camera is { IsDestroyed: true })
                _maps[i] = _maps[i] with { Camera = null };
        }
    }

    public void Dispose()
    {
        foreach ((_, ShadowMap sun, ShadowMap roofs) in _maps)
        {
            sun.Dispose();
            roofs.Dispose();
        }
    }
}
