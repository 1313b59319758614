/*
 * Draws canvases as indexed triangles, batch by batch in the order given, so later batches cover
 * earlier ones. Buffers are made on a canvas's first draw and kept by canvas; BeginFrame, called
 * once per frame, advances the count by which unused ones are dropped.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>Draws the flat part of canvases, one batch over the other.</summary>
internal sealed unsafe class CanvasDrawing(GL gl, ShaderLibrary shaders, TextureStore textures) : IDisposable
{
    private const string PlainShader = "Interface";
    private const int FramesUnused = 600;

    /// <summary>
    /// The clip for batches without their own, reaching from -1e9 to 1e9 on both axes.
    /// </summary>
    private static readonly Rect Everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);

    private readonly Dictionary<ICanvasDrawing, CanvasBuffers> _buffers = [];
    private readonly Material _plain = new(PlainShader);
    private int _frame;

    /// <summary>Draw calls since the frame began.</summary>
    public int DrawCalls { get; private set; }

    public void BeginFrame()
    {
        DrawCalls = 0;
        // Looks for stale buffers only every 60th frame. Those last used in frame 130 survive the
        // check at 720 (590 frames) and go at 780 (650).
        if (++_frame % 60 != 0)
            return;

        foreach ((ICanvasDrawing canvas, CanvasBuffers buffers) in _buffers)
        {
            if (_frame - buffers.LastUsed < FramesUnused)
                continue;
            buffers.Dispose();
            // Dictionary allows Remove during its own enumeration.
            _buffers.Remove(canvas);
        }
    }

    public void Draw(ICanvasDrawing canvas, View view)
    {
        // An empty canvas gets no buffers and doesn't renew LastUsed, so any it had run out.
        if (canvas.Indices.Length == 0)
            return;

        if (!_buffers.TryGetValue(canvas, out CanvasBuffers? buffers))
            _buffers[canvas] = buffers = new CanvasBuffers(gl);
        buffers.LastUsed = _frame;
        buffers.Bind(canvas);

        // Later batches must cover earlier ones at the same depth, so none writes depth.
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        if (canvas.StandsInWorld)
            gl.Enable(EnableCap.DepthTest);
        else
            gl.Disable(EnableCap.DepthTest);

        Matrix4x4 toClip = canvas.Object.ToWorld * view.ToClip;
        foreach (UiBatch batch in canvas.Batches)
        {
            Material material = batch.Material ?? _plain;
            if (shaders.Find(material.Shader, PlainShader) is not { } program)
                continue;

            program.Use();
            program.SetValues(material, []);
            program.SetCanvas(toClip, batch.Clip ?? Everywhere);
            textures.Bind(batch.Texture, ShaderProgram.PictureUnit);
            // The offset is in bytes: an IndexStart of 6 gives 24.
            gl.DrawElements(
                PrimitiveType.Triangles, (uint)batch.IndexCount, DrawElementsType.UnsignedInt, (void*)(batch.IndexStart * sizeof(int)));
            DrawCalls++;
        }

        gl.Enable(EnableCap.DepthTest);
    }

    public void Dispose()
    {
        foreach (CanvasBuffers buffers in _buffers.Values)
            buffers.Dispose();
    }
}
