using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Behaviours;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>One hex of a blueprint: a slab, a badge with the required cover until that is there, and a red light where it can't be.</summary>
public abstract class SuperTileSchemeHexBase(SuperTile superTile, HexCoord localHexCoord) : Component
{
    private const float BadgeSize = 100;
    private const float BadgeWorldSize = 1;

    private static readonly Material Warning = new("Glow", "Hex that can't serve") { Color = BlueprintLooks.Red };

    /// <summary>How far the badge moves towards the viewer where a treasure lies, whose own sign would cover it.</summary>
    private const float RoomForTreasure = 0.75f;

    private SceneObject _forbidden = null!;
    private Camera? _camera;

    public CoverTypes CoverType => superTile.Model.GetLocalHexCoverType(localHexCoord);

    public SuperTileHexStates State { get; private set; }

    public SceneObject Badge { get; private set; } = null!;

    protected HexCoord WorldHexCoord => superTile.Model.HexWorldCoords[localHexCoord];

    protected Image BadgeRim { get; private set; } = null!;

    protected GridBehaviour Board { get; private set; } = null!;

    /// <summary>Overrides call the base first.</summary>
    public virtual void ModelUpdated(SuperTileModel model)
    {
        State = model.GetLocalHexState(localHexCoord);
        _forbidden.SetActive(State == SuperTileHexStates.Forbidden);
        Badge.SetActive(State != SuperTileHexStates.Success);
        PlaceBadge();
    }

    /// <summary>Overrides call the base first.</summary>
    protected override void OnWake()
    {
        World world = Runtime.Current.World;
        Board = world.Require<GridBehaviour>();
        _camera = world.Require<CameraController>().GetCamera();
        Object.AddMesh(BlueprintLooks.Slab, Surfaces.Solid);
        _forbidden = Object.AddMesh(BlueprintLooks.Glow, Warning, castsShadow: false);
        _forbidden.LocalPosition = new Vector3(0, 0.13f, 0);

        Badge = Object.AddChild("Badge");
        UiNode face = Badge.AddChild(new UiNode("Face") { LocalScale = new Vector3(BadgeWorldSize / BadgeSize) });
        face.Add<Canvas>();
        BadgeRim = face.AddDisc("Rim", BadgeSize, Theme.Current.Panel.Color, shadow: 8);
        face.AddDisc("Disc", BadgeSize - 12, Theme.Current.Panel.Color);
        face.AddIcon("cover_hidden", BadgeSize * 0.84f).Sprite = ConfigAssets.Get<CoverTypesConfig>().GetSprite(superTile.BiomeType, CoverType);
        face.Add<HideInResults>();
    }

    /// <summary>The badge takes the camera's own rotation: after a level the camera circles the board lower down.</summary>
    protected override void OnLateFrame()
    {
        if (_camera == null || Badge.LocalRotation == _camera.Object.Rotation)
            return;

        Badge.LocalRotation = _camera.Object.Rotation;
        PlaceBadge();
    }

    private void PlaceBadge()
    {
        bool isEmpty = State == SuperTileHexStates.Empty;
        var place = new Vector3(0, isEmpty ? 0.32f : 0.7f, 0); // Clear of the trees and houses.
        if (isEmpty && Board.GridLayers.Any(layer => layer.IsHexPlaced(WorldHexCoord)))
            place -= RoomForTreasure * Vector3.Normalize(Vector3.Transform(Vector3.UnitZ, Badge.LocalRotation) with { Y = 0 });
        Badge.LocalPosition = place;
    }
}
