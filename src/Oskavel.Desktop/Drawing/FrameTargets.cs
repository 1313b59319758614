using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>One target for each size that is drawn; many cameras of one size share it, one after the other.</summary>
internal sealed class FrameTargets(GL gl) : IDisposable
{
    private const int FramesUnused = 120;
    private const int WantedSamples = 4;

    private readonly List<FrameTarget> _targets = [];
    private int _samples = Math.Min(WantedSamples, gl.GetInteger((GetPName)GLEnum.MaxSamples));
    private int _frame;

    /// <param name="isResized">Keeps nothing from before, since each frame has another size while a player drags the window's edge.</param>
    public void BeginFrame(bool isResized)
    {
        _frame++;
        for (int i = _targets.Count - 1; i >= 0; i--)
        {
            if (!isResized && _frame - _targets[i].LastUsed < FramesUnused)
                continue;
            _targets[i].Dispose();
            _targets.RemoveAt(i);
        }
    }

    public FrameTarget OfSize(int width, int height, bool isMultisampled = true)
    {
        int samples = isMultisampled ? _samples : 0;
        foreach (FrameTarget target in _targets)
        {
            if (target.Width != width || target.Height != height || target.Samples != samples)
                continue;
            target.LastUsed = _frame;
            return target;
        }

        var made = new FrameTarget(gl, width, height, samples) { LastUsed = _frame };
        if (!made.IsComplete && samples > 0)
        {
            made.Dispose();
            _samples = 0;
            return OfSize(width, height);
        }

        _targets.Add(made);
        return made;
    }

    public void Dispose()
    {
        foreach (FrameTarget target in _targets)
            target.Dispose();
    }
}
