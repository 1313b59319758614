/*
 * Draws on the board what the pending tile would do together with unique tiles. Init subscribes to
 * the current hex, and each change runs Redraw, which clears the old marks before it decides on
 * new ones. A pending unique tile gets a border around its radius and stars on the tiles it would
 * be paid for; another tile within reach of a unique one gets a single star on itself. The manager
 * that Init stores answers all these questions, so Init has to come first.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <summary>Outlines the radius of a pending unique tile, and lays a star on every tile that the placement would be paid for.</summary>
public sealed class UniqueEffectDrawer : Component
{
    public static readonly ITemplate<UniqueEffectDrawer> Template =
        new Template<UniqueEffectDrawer>("Unique effect", static root => root.Add<UniqueEffectDrawer>());

    /// <summary>
    /// Stars lie 0.01 above the border, so the two never share a plane.
    /// </summary>
    private const float EdgeHeight = 0.12f, IndicatorHeight = 0.13f;

    private static readonly Mesh Star = MakeStar();

    private readonly AreaBordersDrawer _borders = new();
    private readonly List<SceneObject> _rewardIndicators = [];
    private UniqueTilesManager _uniqueTilesManager = null!;
    private IDisposable? _subscription;

    public int IndicatorCount => _rewardIndicators.Count;

    public void Init(UniqueTilesManager uniqueTilesManager, GridBehaviour gridBehaviour)
    {
        _uniqueTilesManager = uniqueTilesManager;
        _subscription = gridBehaviour.CurrentGameHex.Subscribe(Redraw);
    }

    public bool IsCurHexInUniqueEffectRadius(HexCoord position) => _uniqueTilesManager.GetUniqueTilesReaching(position).Any();

    public void ClearEdgesAndIndicators()
    {
        _borders.ClearBorders();
        foreach (SceneObject indicator in _rewardIndicators)
            indicator.Destroy();
        _rewardIndicators.Clear();
    }

    protected override void OnDestroy() => _subscription?.Dispose();

    /// <summary>
    /// Puts two flat stars into one mesh. The smaller one lies 0.005 higher, so the larger one
    /// shows around it as a rim.
    /// </summary>
    private static Mesh MakeStar()
    {
        var builder = new MeshBuilder();
        AddStar(radius: 0.46f, height: 0, Color.Parse("FFFBE6"));
        AddStar(radius: 0.36f, height: 0.005f, Color.Parse("FFC53D"));
        return builder.Build("Radius star");

        void AddStar(float radius, float height, Color color)
        {
            builder.Color = color;
            // Ten triangles fan out from the centre. Corner(10) is a full turn from Corner(0),
            // which closes the outline.
            for (int i = 0; i < 10; i++)
                builder.Face(new Vector3(0, height, 0), Corner(i), Corner(i + 1));

            Vector3 Corner(int i)
            {
                (float sin, float cos) = MathF.SinCos(MathF.PI * i / 5);
                // Even corners are tips and odd ones are notches at half the radius: with 0.46 the
                // reach alternates between 0.46 and 0.23, one corner every 36 degrees.
                float reach = i % 2 == 0 ? radius : radius / 2;
                return new Vector3(sin * reach, height, cos * reach);
            }
        }
    }

    private void Redraw(GameHex? current)
    {
        if (IsDestroyed)
            return;

        // Clearing comes before the preview check, so that the marks also go when the preview
        // does.
        ClearEdgesAndIndicators();
        if (!_uniqueTilesManager.HasPreview(current))
            return;

        if (_uniqueTilesManager.GetUniqueTile(current) is { } tile)
        {
            foreach (HexCoord position in _uniqueTilesManager.GetTilesInRadius(current.GridPos, tile))
                AddIndicator(position);
            // The centre is added by name, and the set keeps it once even if the ring should
            // contain it.
            HashSet<HexCoord> area = [current.GridPos, .. HexCoord.AreaRing(current.GridPos, tile.EffectRadius)];
            _borders.CreateBorders(area, Object, AreaHighlightLooks.Edge, EdgeHeight);
        }
        else if (IsCurHexInUniqueEffectRadius(current.GridPos))
        {
            AddIndicator(current.GridPos);
        }
    }

    private void AddIndicator(HexCoord position)
    {
        SceneObject indicator = Object.AddMesh(Star, Surfaces.Solid, castsShadow: false);
        indicator.Position = position.WorldPosition() with { Y = IndicatorHeight };
        _rewardIndicators.Add(indicator);
    }
}
