/*
 * Draws one particle system per call, with one instance for each particle. A system with a mesh
 * goes through SurfaceDrawing; otherwise the particles are streamed into a buffer of this class
 * and drawn as four-cornered strips. Draw changes the depth mask, and for strips also culling,
 * without restoring them.
 */
using Oskavel.Engine.Graphics;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>Draws particles as pictures that face the camera, or as small meshes.</summary>
internal sealed unsafe class ParticleDrawing(
    GL gl, ShaderLibrary shaders, TextureStore textures, SurfaceDrawing surfaces, Looks looks) : IDisposable
{
    private const string PlainShader = "Particle";

    private readonly uint _array = gl.GenVertexArray();
    private readonly StreamBuffer _particles = new(gl);

    public void Draw(IParticleDrawing system)
    {
        ReadOnlySpan<ParticleInstance> particles = system.Particles;
        if (particles.Length == 0)
            return;

        if (system.Mesh is { } mesh)
        {
            Look look = looks.Of(system.Material);
            gl.DepthMask(!look.IsTransparent);
            surfaces.DrawParticles(look, mesh, particles);
            return;
        }

        Material material = system.Material;
        // Without a usable program the system is skipped before any state changes.
        if (shaders.Find(material.Shader, PlainShader, material.Texture == null ? "" : "#define PICTURE\n") is not { } program)
            return;

        program.Use();
        program.SetValues(material, []);
        textures.Bind(material.Texture, ShaderProgram.PictureUnit);
        // Particles don't write depth, so one can't hide another that is drawn after it.
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(_array);
        // Must come before the attributes, which record the buffer bound at that moment.
        _particles.Fill(particles);
        Attribute(0, 3, VertexAttribPointerType.Float, ParticleLayout.Position);
        Attribute(1, 1, VertexAttribPointerType.Float, ParticleLayout.Size);
        Attribute(2, 1, VertexAttribPointerType.Float, ParticleLayout.Rotation);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, ParticleLayout.Color);
        // No attribute holds corners, so the shader has to derive them from the vertex number. 50
        // particles make 50 strips of two triangles in one call.
        gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)particles.Length);
        surfaces.DrawCalls++;
    }

    /// <summary>
    /// A divisor of 1 advances the attribute once per particle, not per corner. Only bytes are
    /// normalized, so a colour's 255 arrives as 1.
    /// </summary>
    private void Attribute(uint index, int size, VertexAttribPointerType type, nint offset)
    {
        gl.EnableVertexAttribArray(index);
        gl.VertexAttribPointer(
            index, size, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(ParticleInstance),
            (void*)offset);
        gl.VertexAttribDivisor(index, 1);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(_array);
        _particles.Dispose();
    }
}
