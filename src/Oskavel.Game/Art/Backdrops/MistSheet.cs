/*
 * Holds one mesh vertex for each hex near a tile or slot and fades its alpha up to a target. The
 * board's events only call Cover, which adds vertices and raises targets; OnLateFrame then
 * rebuilds the mesh if vertices were added and moves the densities on, until all have arrived and
 * it idles. An index from _vertices also counts in _targets and in the mesh's positions and
 * colors, so all of these grow and are emptied together.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using R3;

namespace Oskavel.Game.Art.Backdrops;

/// <summary>
/// A sheet of mist just below the land, dense under tiles and slots and thinning out around them. It takes the land's shadow, keeps
/// the backdrop from showing through the slots, and spreads softly as the board grows. Its vertices are the middles of hexes.
/// </summary>
internal sealed class MistSheet : Component
{
    /// <summary>In hexes from a slot to where the mist has ended.</summary>
    private const int Reach = 3;

    private const float SpreadSeconds = 1.2f;

    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly Dictionary<HexCoord, int> _vertices = [];
    private readonly List<float> _targets = [];
    private Mesh _mesh = null!;
    private bool _isSpreading;

    protected override void OnWake()
    {
        _mesh = Require<MeshRenderer>().Mesh!;
        GridBehaviour board = Runtime.Current.World.Require<GridBehaviour>();
        foreach (HexCoord place in board.GameHexes.Keys.Concat(board.BoundHexes.Keys))
            Cover(place);
        board.GameHexes.Added.Subscribe(tile => Cover(tile.Key)).AddTo(_compositeDisposable);
        board.BoundHexes.Added.Subscribe(slot => Cover(slot.Key)).AddTo(_compositeDisposable);
        board.GameHexes.Cleared.Subscribe(_ => Vanish()).AddTo(_compositeDisposable);
    }

    protected override void OnLateFrame()
    {
        if (!_isSpreading)
            return;

        // Several hexes covered since the last frame cost one rebuild. It must come before the
        // loop below, which reads a color for every target.
        if (_mesh.Positions.Length < _targets.Count)
            Reshape();

        _isSpreading = false;
        // A vertex with target 1 takes 1.2 seconds from clear, one with target 0.5 only 0.6.
        float step = Runtime.Current.Clock.RealDeltaTime / SpreadSeconds;
        for (int i = 0; i < _targets.Count; i++)
        {
            float density = Math.Min(_mesh.Colors[i].A + step, _targets[i]);
            _mesh.Colors[i] = Color.White.WithAlpha(density);
            _isSpreading |= density < _targets[i];
        }

        _mesh.Changed();
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void Cover(HexCoord middle)
    {
        for (int q = -Reach; q <= Reach; q++)
        {
            // These bounds also keep q + r within -3 to 3, which makes a hexagon of 37 places: q =
            // -3 gives r from 0 to 3.
            for (int r = Math.Max(-Reach, -Reach - q); r <= Math.Min(Reach, Reach - q); r++)
            {
                var offset = new HexCoord(q, r);
                if (_vertices.TryAdd(middle + offset, _targets.Count))
                    _targets.Add(0);
                int vertex = _vertices[middle + offset];
                // The middle gets 1. An offset of length 4.5 or more gives nothing above the 0
                // that a target starts with. Max lets the nearest tile or slot decide where
                // several overlap.
                _targets[vertex] = Math.Max(_targets[vertex], 1 - offset.Position().Length() / (Reach * 1.5f));
            }
        }

        _isSpreading = true;
    }

    /// <summary>The next level begins with a small board again.</summary>
    private void Vanish()
    {
        _vertices.Clear();
        _targets.Clear();
        // If the old positions stayed, a smaller board would not exceed their number and
        // OnLateFrame would not call Reshape.
        _mesh.Positions = [];
        _mesh.Colors = [];
        _mesh.Indices = [];
        _mesh.Changed();
        _isSpreading = false;
    }

    private void Reshape()
    {
        var positions = new Vector3[_targets.Count];
        List<int> indices = [];
        foreach ((HexCoord place, int vertex) in _vertices)
        {
            positions[vertex] = place.WorldPosition() with { Y = -TileShape.Depth - 0.002f };
            // Two triangles for each vertex fill the whole lattice without laying any twice; those
            // that lack a corner at the border are left out.
            for (int side = 0; side < 2; side++)
            {
                if (_vertices.TryGetValue(place.Neighbor(side), out int one) && _vertices.TryGetValue(place.Neighbor(side + 1), out int next))
                    indices.AddRange([vertex, next, one]);
            }
        }

        Color[] colors = _mesh.Colors;
        // Keeps the densities already reached, while added vertices start clear and fade in.
        Array.Resize(ref colors, positions.Length);
        _mesh.Positions = positions;
        _mesh.Colors = colors;
        _mesh.Indices = [.. indices];
    }
}
