/*
 * Draws surfaces by two paths that meet in Prepare, which sets up the program and GL state for a
 * look. DrawStill culls chunks and joins neighbours of equal state into one multi-draw at once.
 * Other things are queued by Add or AddShadow until DrawAdded sorts them, uploads a matrix for
 * each batch and draws each run of alike batches as instances. DrawParticles skips the queue but
 * shares the scratch rows, the places buffer and the instanced vertex array with it, so each path
 * sets up again what the other may have changed.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// Draws things with surfaces: still ones with a call for each look, the others with a call for each mesh and look, in
/// front of a camera or of the sun.
/// </summary>
internal sealed unsafe class SurfaceDrawing(GL gl, GeometryPool pool, MeshStore meshes, TextureStore textures) : IDisposable
{
    /// <summary>
    /// A matrix takes three attributes, 5 to 7, so the colour follows at 8.
    /// </summary>
    private const uint PlaceAttribute = 5;
    private const uint ColorAttribute = 8;
    private const int PlaceSize = 3 * 16;

    private readonly StreamBuffer _places = new(gl);
    private readonly StreamBuffer _colors = new(gl);
    private readonly List<Batch> _batches = [];
    /// <summary>
    /// Parallel to _offsets: entry i of both describes one chunk of the run being gathered.
    /// </summary>
    private readonly List<uint> _counts = [];
    private readonly List<nint> _offsets = [];
    /// <summary>
    /// Scratch space, three rows for each instance. It only grows, and is refilled before each
    /// upload.
    /// </summary>
    private Vector4[] _rows = new Vector4[3 * 1024];

    /// <summary>Draw calls since the frame began.</summary>
    public int DrawCalls { get; set; }

    public void DrawStill(List<Chunk> chunks, View view, bool isShadow)
    {
        gl.BindVertexArray(pool.StillArray);
        // Constant values stand in for the instance attributes: the rows of an identity matrix,
        // which leave chunks where their vertices put them, and white.
        gl.VertexAttrib4(PlaceAttribute, 1f, 0, 0, 0);
        gl.VertexAttrib4(PlaceAttribute + 1, 0f, 1, 0, 0);
        gl.VertexAttrib4(PlaceAttribute + 2, 0f, 0, 1, 0);
        gl.VertexAttrib4(ColorAttribute, 1f, 1, 1, 1);
        Chunk? last = null;
        foreach (Chunk chunk in chunks)
        {
            if (!view.Layers.Has(chunk.Key.Layer) || (isShadow && !chunk.Key.CastsShadow) || !view.Sees(chunk.Bounds))
                continue;

            // A change of state draws the run gathered so far, before this chunk joins the lists.
            // Culled chunks never become last, so they don't split a run.
            if (last != null && !(isShadow ? HaveSameShadow(last.Key.Look, chunk.Key.Look) : HaveSameState(last.Key, chunk.Key)))
                DrawRuns(last.Key, isShadow);
            last = chunk;
            _counts.Add((uint)chunk.Range.IndexCount);
            // GL wants the offset in bytes: a first index of 300 becomes 1200.
            _offsets.Add(chunk.Range.FirstIndex * sizeof(uint));
        }

        if (last != null)
            DrawRuns(last.Key, isShadow);
    }

    private void DrawRuns(ChunkKey key, bool isShadow)
    {
        if (Prepare(key.Look, [], key.ReceivesShadow, isShadow))
        {
            fixed (uint* counts = CollectionsMarshal.AsSpan(_counts))
            fixed (nint* offsets = CollectionsMarshal.AsSpan(_offsets))
                gl.MultiDrawElements(PrimitiveType.Triangles, counts, DrawElementsType.UnsignedInt, (void**)offsets, (uint)_counts.Count);
            DrawCalls++;
        }

        // Cleared also when Prepare refused, or these chunks would be drawn with the next look.
        _counts.Clear();
        _offsets.Clear();
    }

    public void Add(Item item, bool isTransparent, View view)
    {
        for (int part = 0; part < item.Looks.Length; part++)
        {
            Look look = item.Looks[part];
            look.Refresh();
            if (look.IsTransparent != isTransparent)
                continue;

            // Opaque things by what they share, transparent ones by their order and then from back to front.
            ulong shared = (ulong)(uint)look.Number << 44 | (ulong)(uint)item.Gpu.Number << 20 | (ulong)(uint)(item.ValuesHash & 0xFFFF) << 4 | (uint)part & 15;
            // Moves an int's range to 0 and up, so that negative orders sort first: -1 becomes
            // 2147483647 and 0 becomes 2147483648, in the upper half of the key.
            ulong layer = (ulong)((long)look.Material.Order - int.MinValue) << 32;
            // Inverting the bits puts greater depths first: a z of 2 gives 0x3FFFFFFF, and a z of
            // 1 gives 0x407FFFFF.
            ulong key = isTransparent ? layer | ~SortableBits(Vector4.Transform(item.Center, view.ToClip).Z) : shared;
            _batches.Add(new Batch(key, item, part));
        }
    }

    /// <summary>
    /// Transparent parts cast no shadow. Depth order doesn't matter here, so the key only brings
    /// equal looks and meshes together.
    /// </summary>
    public void AddShadow(Item item)
    {
        for (int part = 0; part < item.Looks.Length; part++)
        {
            Look look = item.Looks[part];
            if (!look.IsTransparent)
                _batches.Add(new Batch((ulong)(uint)look.Number << 44 | (ulong)(uint)item.Gpu.Number << 20 | (uint)part, item, part));
        }
    }

    /// <summary>Draws what was added, and clears the queue.</summary>
    public void DrawAdded(bool isShadow)
    {
        if (_batches.Count == 0)
            return;

        // Must come before FillPlaces: a batch's index is also the index of its matrix in the
        // buffer.
        _batches.Sort();
        FillPlaces();
        int start = 0;
        // Goes one past the end to draw the last run. For A A B it draws two from 0 when i is 2,
        // and one from 2 when i is 3.
        for (int i = 1; i <= _batches.Count; i++)
        {
            if (i < _batches.Count && AreAlike(_batches[start], _batches[i]))
                continue;
            DrawRun(start, i - start, isShadow);
            start = i;
        }

        _batches.Clear();
    }

    private void FillPlaces()
    {
        // Takes twice what is needed, so that a slowly growing queue seldom allocates: 1025
        // batches need 3075 rows and get 6150. The old rows needn't be copied.
        if (_rows.Length < _batches.Count * 3)
            _rows = new Vector4[_batches.Count * 6];
        for (int i = 0; i < _batches.Count; i++)
        {
            Item item = _batches[i].Item;
            // Loads each queued mesh before DrawInstances reads its range.
            meshes.Load(item.Gpu, item.Mesh);
            SetPlace(i, item.ToWorld);
        }

        _places.Fill<Vector4>(_rows.AsSpan(0, _batches.Count * 3));
    }

    // The GPU takes a matrix as three rows; the fourth is always the same.
    private void SetPlace(int index, in Matrix4x4 place)
    {
        // Matrix4x4 keeps the translation in M41 to M43, so each row gathers a column: a shift by
        // (5, 0, 0) gives (1, 0, 0, 5) here.
        _rows[index * 3] = new Vector4(place.M11, place.M21, place.M31, place.M41);
        _rows[index * 3 + 1] = new Vector4(place.M12, place.M22, place.M32, place.M42);
        _rows[index * 3 + 2] = new Vector4(place.M13, place.M23, place.M33, place.M43);
    }

    private void DrawRun(int start, int count, bool isShadow)
    {
        (_, Item item, int part) = _batches[start];
        // The first batch speaks for the run, as AreAlike compared the others with it. Its Source
        // must not be null.
        if (!Prepare(item.Looks[part], item.Source!.Values, item.Source.ReceivesShadow, isShadow))
            return;

        ConnectPlaces(start);
        // DrawParticles leaves this array enabled in the same vertex array object, so it is turned
        // off after ConnectPlaces has bound that object.
        gl.DisableVertexAttribArray(ColorAttribute);
        gl.VertexAttrib4(ColorAttribute, 1f, 1, 1, 1);
        DrawInstances(item.Gpu, item.Part(part), count);
    }

    /// <summary>Draws a mesh for each particle of a system.</summary>
    public void DrawParticles(Look look, Mesh mesh, ReadOnlySpan<ParticleInstance> particles)
    {
        if (!Prepare(look, [], receivesShadow: true, isShadow: false))
            return;

        GpuMesh gpu = meshes.Of(mesh);
        meshes.Load(gpu, mesh);
        if (_rows.Length < particles.Length * 3)
            _rows = new Vector4[particles.Length * 6];
        for (int i = 0; i < particles.Length; i++)
        {
            // Scales first, then turns about y. The position is set afterwards, so neither affects
            // it.
            Matrix4x4 place = Matrix4x4.CreateScale(particles[i].Size) * Matrix4x4.CreateRotationY(particles[i].Rotation * Rotations.DegreesToRadians);
            place.Translation = particles[i].Position;
            SetPlace(i, place);
        }

        _places.Fill<Vector4>(_rows.AsSpan(0, particles.Length * 3));
        ConnectPlaces(0);
        // Must follow ConnectPlaces, which binds the places buffer: the pointer below takes the
        // buffer that is bound at that moment.
        _colors.Fill(particles);
        gl.EnableVertexAttribArray(ColorAttribute);
        // The whole particles are uploaded, so the stride skips from colour to colour. Bytes are
        // normalised: 255 becomes 1.
        gl.VertexAttribPointer(
            ColorAttribute, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(ParticleInstance),
            (void*)ParticleLayout.Color);
        gl.VertexAttribDivisor(ColorAttribute, 1);
        DrawInstances(gpu, new SubMesh(0, mesh.Indices.Length), particles.Length);
    }

    /// <summary>
    /// The draw call has no first instance, so the pointers start at the run instead: for first 2,
    /// row 1 begins at byte 2 * 48 + 16 = 112.
    /// </summary>
    private void ConnectPlaces(int first)
    {
        gl.BindVertexArray(pool.InstancedArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _places.Handle);
        for (uint row = 0; row < 3; row++)
        {
            gl.EnableVertexAttribArray(PlaceAttribute + row);
            gl.VertexAttribPointer(PlaceAttribute + row, 4, VertexAttribPointerType.Float, false, PlaceSize, (void*)(first * PlaceSize + row * 16));
            gl.VertexAttribDivisor(PlaceAttribute + row, 1);
        }
    }

    private void DrawInstances(GpuMesh gpu, SubMesh run, int count)
    {
        // The part's start counts within its mesh, and the mesh's within the pool.
        int first = gpu.Range.FirstIndex + run.Start;
        gl.DrawElementsInstanced(
            PrimitiveType.Triangles, (uint)run.Count, DrawElementsType.UnsignedInt, (void*)(first * sizeof(uint)), (uint)count);
        DrawCalls++;
    }

    /// <summary>
    /// Returns false where the look has no program for this pass; the caller must then draw
    /// nothing. A shadow pass leaves culling and textures as they are.
    /// </summary>
    private bool Prepare(Look look, ReadOnlySpan<KeyValuePair<string, Vector4>> values, bool receivesShadow, bool isShadow)
    {
        if ((isShadow ? look.ShadowProgram : look.Program) is not { } program)
            return false;

        program.Use();
        program.SetValues(look.Material, values);
        if (isShadow)
            return true;

        program.SetShadowShare(receivesShadow ? 1 : 0);
        if (look.Material.Texture is { } picture)
            textures.Bind(picture, ShaderProgram.PictureUnit);
        // Set both ways, because GL keeps the state from the draw before.
        if (look.IsTwoSided)
            gl.Disable(EnableCap.CullFace);
        else
            gl.Enable(EnableCap.CullFace);
        return true;
    }

    /// <summary>
    /// Layer and CastsShadow are left out: DrawStill has already filtered by them, and Prepare
    /// doesn't use them.
    /// </summary>
    private static bool HaveSameState(ChunkKey a, ChunkKey b) => a.Look == b.Look && a.ReceivesShadow == b.ReceivesShadow;

    // Shadows of plain surfaces ignore colours, so one call draws them all.
    private static bool HaveSameShadow(Look a, Look b) =>
        a == b || (a.ShadowProgram == b.ShadowProgram && a.ShadowProgram is { HasValues: false });

    /// <summary>
    /// The sort key holds only some bits of the hash and part, so equality is checked in full here;
    /// a collision in the key can't join unlike batches.
    /// </summary>
    private static bool AreAlike(Batch a, Batch b) =>
        a.Item.Gpu == b.Item.Gpu && a.Part == b.Part && a.Item.Looks[a.Part] == b.Item.Looks[b.Part] &&
        a.Item.Source!.ReceivesShadow == b.Item.Source!.ReceivesShadow &&
        (a.Item.ValuesHash == 0 ? b.Item.ValuesHash == 0 : a.Item.HasSameValues(b.Item));

    /// <summary>Grows with the number, also through negative ones.</summary>
    private static uint SortableBits(float number)
    {
        // Negative floats have the top bit set and grow in bits as they fall, so all bits flip;
        // others get the top bit. So -1 gives 0x407FFFFF, 0 gives 0x80000000 and 1 gives
        // 0xBF800000.
        uint bits = BitConverter.SingleToUInt32Bits(number);
        return (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
    }

    public void Dispose()
    {
        _places.Dispose();
        _colors.Dispose();
    }
}
