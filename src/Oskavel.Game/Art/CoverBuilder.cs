using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art;

/// <summary>Makes the meshes of one cover: first the land, then all that stands on it. Equal names give equal meshes.</summary>
internal sealed class CoverBuilder
{
    // Houses have a good deal of room around them, so the street itself gets a negative margin.
    private const float StreetRoom = -0.045f;

    private readonly string _name;
    private readonly CoverTypes _cover;
    private readonly Plot _plot;
    private readonly RandomSource _random;
    private readonly MeshBuilder _land = new();
    private readonly MeshBuilder _water = new();
    private readonly List<StandingProp> _props = [];
    private readonly Land _ground;
    private readonly Sculptor _sculptor;
    private readonly Scatter _scatter;
    private readonly Streets? _streets;
    private readonly ChameleonProps? _chameleonProps;

    public CoverBuilder(string name, Palette palette, CoverTypes cover, byte pattern)
    {
        (_name, _cover, _random) = (name, cover, NamedRandom.Of(name));
        Plot plot = _plot = new Plot(pattern);
        _sculptor = new Sculptor(_land, palette, _random);
        _scatter = new Scatter(plot, _random);
        _ground = new Land(GroundStyle.Of(cover, palette), plot, cover == CoverTypes.Chameleon ? Color.White : palette.Ground);

        // Before the open water, so that the shallows hide it and no pixel of water is shaded twice.
        if (cover == CoverTypes.Water && pattern != HexExt.FullPattern)
            AddBanks(plot, palette);
        _ground.AddTo(_land, _water);

        if (cover == CoverTypes.Town)
        {
            _streets = new Streets(plot);
            _streets.AddTo(_land, palette.Street);
            foreach (Vector2 place in _streets.Places)
                _scatter.Keep(place, StreetRoom);
        }
        else if (cover == CoverTypes.Chameleon)
        {
            _chameleonProps = new ChameleonProps(_land, plot, palette, _random);
        }
    }

    /// <summary>The radius around the middle of the tile within which no prop stands.</summary>
    public float Yard { get; init; }

    public CoverMeshes Build(CoverRecipe? look) => Build(look?.Props ?? [], look?.Crops ?? CropStyles.Usual);

    public CoverMeshes Build(IReadOnlyList<PropLayer> props, CropStyles crops = CropStyles.Usual)
    {
        AddCrops(crops);
        if (Yard > 0)
            _scatter.Keep(Vector2.Zero, Yard * 0.85f);
        if (_chameleonProps != null)
        {
            _chameleonProps.Add(props);
        }
        else
        {
            foreach (PropLayer layer in props.Where(static layer => layer.Kinds.Count > 0))
                AddProps(layer);
        }

        return CoverMeshes.Build(_name, _land, _water) with { Props = _props };
    }

    private void AddCrops(CropStyles crops)
    {
        Palette palette = _sculptor.Palette;
        if (crops == CropStyles.Paddies)
        {
            var paddies = new Paddies(_plot, palette, _random);
            paddies.AddTo(_land);
            _scatter.Headlands = paddies.Tops;
        }
        else if (crops == CropStyles.Hedges && Yard > 0)
        {
            // Rows would stand through the floor of the yard, so one hedge runs around it.
            Color foot = Sculptor.Shade(palette.OrchardLeaf, -0.45f);
            _sculptor.Turned(24, [new(0, 0.85f, foot), new(0.085f, 0.79f, Sculptor.Shade(palette.OrchardLeaf, 0.1f)), new(0, 0.72f, foot)]);
        }
        else if (crops == CropStyles.Hedges || _cover == CoverTypes.Field)
        {
            var furrows = new Furrows(_plot, palette, _random) { AreHedges = crops == CropStyles.Hedges };
            furrows.AddTo(_land);
            _scatter.Headlands = furrows.Headlands;
        }
    }

    private void AddBanks(Plot plot, Palette palette)
    {
        foreach ((int first, int count) in plot.Runs)
        {
            Shoreline line = Shoreline.AcrossTile(first, count, _random);
            new Bank(line, palette).AddTo(_land, _water, landHeight: 0);
            foreach (Vector2 point in line.Points)
                _scatter.Keep(point, 0);
        }

        // Where a shoreline bends beside the edge, its shallows would reach over it.
        foreach (ref Vector3 corner in _water.Positions)
        {
            float inside = TileEdge.ToSide / (TileEdge.ToSide - MathF.Min(0, Plot.ToRim(new Vector2(corner.X, corner.Z))));
            corner *= new Vector3(inside, 1, inside);
        }
    }

    private void AddProps(PropLayer layer)
    {
        foreach (Vector2 place in _scatter.Place(layer).Where(place => place.Length() >= Yard))
        {
            float yaw = layer.IsAligned ? (_streets?.YawAt(place) ?? 0) + _random.Range(-5f, 5f) : _random.Range(0f, 360f);
            _sculptor.Stand(new Vector3(place.X, _ground.HeightAt(place), place.Y), yaw, layer.Size.Draw(_random));
            int first = _land.VertexCount;
            Prop.Add(_random.Draw(layer.Kinds), _sculptor);
            KeepOnTile(_land.Positions[first..]);
            _props.Add(new StandingProp(place, first.._land.VertexCount));
        }
    }

    /// <summary>The next tile can be another land, so nothing may hang over the edge.</summary>
    private static void KeepOnTile(Span<Vector3> prop)
    {
        for (int side = 0; side < 6; side++)
        {
            Vector3 outwards = HexCoord.GetSectorDirection(side).ConvertToVector3();
            float over = 0;
            foreach (Vector3 corner in prop)
                over = MathF.Max(over, Vector3.Dot(corner, outwards) - TileEdge.ToSide);
            if (over == 0)
                continue;
            foreach (ref Vector3 corner in prop)
                corner -= outwards * over;
        }
    }
}
