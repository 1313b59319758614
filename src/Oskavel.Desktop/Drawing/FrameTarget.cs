/*
 * Holds a framebuffer with a colour and a depth renderbuffer, whose size and sample count are
 * fixed when it is made. The constructor doesn't check the result, so FrameTargets reads
 * IsComplete and tries again without samples if a multisampled target fails. Once Handle has been
 * drawn into, CopyTo or EnlargeTo moves the colour on. These calls leave their framebuffers bound.
 */
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>What cameras draw into: colour and depth of one size, with multisampling where the GPU supports it.</summary>
internal sealed class FrameTarget : IDisposable
{
    private readonly GL _gl;
    private readonly uint _color;
    private readonly uint _depth;

    public FrameTarget(GL gl, int width, int height, int samples)
    {
        _gl = gl;
        Width = width;
        Height = height;
        Samples = samples;
        Handle = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Handle);
        _color = Attach(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        _depth = Attach(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);

        // Attaches to the framebuffer that is bound, so Handle must be bound first. With 0 samples
        // the storage is an ordinary single-sampled one.
        uint Attach(InternalFormat format, FramebufferAttachment attachment)
        {
            uint buffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)width, (uint)height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
    }

    public uint Handle { get; }
    public int Width { get; }
    public int Height { get; }
    public int Samples { get; }
    /// <summary>
    /// A frame number that FrameTargets sets on each use, to dispose of targets that go unused for
    /// 120 frames.
    /// </summary>
    public int LastUsed { get; set; }

    public bool IsComplete
    {
        get
        {
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, Handle);
            return _gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) == GLEnum.FramebufferComplete;
        }
    }

    public void CopyTo(uint framebuffer) => CopyTo(framebuffer, Width, Height, BlitFramebufferFilter.Nearest);

    /// <summary>Fills a target of another size. Neither may be multisampled.</summary>
    public void EnlargeTo(FrameTarget target) => CopyTo(target.Handle, target.Width, target.Height, BlitFramebufferFilter.Linear);

    /// <summary>
    /// Copies colour only, not depth. OpenGL resolves a multisampled source only between rectangles
    /// of equal size, which the public CopyTo ensures.
    /// </summary>
    private void CopyTo(uint framebuffer, int width, int height, BlitFramebufferFilter filter)
    {
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Handle);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, framebuffer);
        _gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, filter);
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(Handle);
        _gl.DeleteRenderbuffer(_color);
        _gl.DeleteRenderbuffer(_depth);
    }
}
