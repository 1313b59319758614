using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Art.SuperTiles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>
/// The finished building with the tiles under it. On the board it follows a super tile: it is hidden until that is completed, and
/// then rises with a bounce. Without <see cref="Init"/> it just stands there, for previews.
/// </summary>
public sealed class SuperTileView(BiomeTypes biome, SuperTileConfig blueprint) : Component
{
    private const float ShowDuration = 0.5f;

    private readonly CompositeDisposable _gameHexesCompositeDisposable = new();
    private IDisposable? _updates;
    private Tween? _showTween;

    /// <summary>Built on first use: most blueprints that are tried on the board are never finished.</summary>
    public SceneObject VisualRoot => field ??= Build();

    public bool IsShown => Object.Children.Count > 0 && VisualRoot.ActiveSelf;

    /// <summary>Adds a building that is shown at once. The blueprint's (0, 0) lies at the parent's origin.</summary>
    public static SuperTileView CreatePreview(SceneObject parent, BiomeTypes biome, SuperTileConfig blueprint)
    {
        SuperTileView view = parent.AddChild(blueprint.UniqId).Add(new SuperTileView(biome, blueprint));
        view.VisualRoot.SetActive(true);
        return view;
    }

    public void Init(SuperTile superTile, GridBehaviour board) =>
        _updates = superTile.OnModelUpdatedAsObservable().Subscribe(model => HandleModelUpdate(model, board));

    public void ShowView()
    {
        _showTween?.Kill();
        VisualRoot.SetActive(true);
        VisualRoot.LocalScale = new Vector3(1, 0.1f, 1);
        _showTween = VisualRoot.ScaleTo(Vector3.One, ShowDuration).Ease(Ease.OutBounce);
    }

    protected override void OnDestroy()
    {
        _showTween?.Kill();
        _updates?.Dispose();
        _gameHexesCompositeDisposable.Dispose();
    }

    private SceneObject Build()
    {
        SceneObject root = Object.AddChild("Building");
        root.SetActive(false);
        Mesh body = ConfigAssets.Get<UIManagerConfig>().GetUISetType() == UISetTypes.Classic ? TileBody.Classic : TileBody.Contemporary;
        foreach (HexSingleCoverType hex in blueprint.HexScheme)
            root.AddMesh(body, Surfaces.Solid).LocalPosition = hex.HexCoord.WorldPosition();
        SuperTileBuildings.AddTo(root, biome, blueprint);
        return root;
    }

    private void HandleModelUpdate(SuperTileModel model, GridBehaviour board)
    {
        Object.Euler = new Vector3(0, HexExt.SextantRotationToEuler(model.SextantRotation), 0);
        _gameHexesCompositeDisposable.Clear();
        if (model.IsCompleted.Value)
        {
            ShowView();
            FollowHighlights(model, board);
        }
        else if (IsShown)
        {
            VisualRoot.SetActive(false);
        }
    }

    /// <summary>A piece over several hexes is lit while any of them is.</summary>
    private void FollowHighlights(SuperTileModel model, GridBehaviour board)
    {
        foreach (SuperTilePartHightLight part in VisualRoot.GetAllInChildren<SuperTilePartHightLight>(includeInactive: true))
        {
            GameHex[] tiles =
            [
                .. model.HexWorldCoords.Where(hex => part.LocalHexCoords.Contains(hex.Key + model.RotationOrigin))
                    .Select(hex => board.GetGameHex(hex.Value))
                    .OfType<GameHex>()
                    .Where(tile => tile.HexCoverData?.GetMainCoverType() == part.PartCoverType),
            ];
            foreach (GameHex tile in tiles)
            {
                tile.GetSectorsHighlight()
                    .Subscribe(_ => part.SwitchCoverState(tiles.Any(IsLit) ? CoverStates.HighLight : CoverStates.Default))
                    .AddTo(_gameHexesCompositeDisposable);
            }
        }

        static bool IsLit(GameHex tile) => tile.GetSectorsHighlight().Value != 0;
    }
}
