using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery.Rooms;

/// <summary>Shows a landmark before the hills of its biome, in the colour of its rarity. One that the player lacks is a silhouette.</summary>
public sealed class AdvancedGalleryUniqueTileRenderRoom : AdvancedGalleryBaseRenderRoom
{
    private const float Pitch = 32, Distance = 6.8f;

    /// <summary>How far the background is from the camera: behind the tile however that is turned.</summary>
    private const float BackgroundDistance = 10;

    private readonly Camera _camera, _cameraPopup;
    private readonly MeshRenderer _hills, _rays, _hexFx, _squareFx;
    private readonly Dictionary<MeshRenderer, (IReadOnlyList<Material> Materials, bool CastsShadow, bool Enabled)> _defaultLooks = [];
    private SampleHex? _hex;
    private IDisposable? _unlocks;
    private string _key = "";
    private BiomeTypes _biome;
    private bool _isForOffer;

    public AdvancedGalleryUniqueTileRenderRoom(SceneObject root)
        : base(root)
    {
        (_camera, _cameraPopup) = (Camera, AddCamera(root, "Popup camera"));
        SceneObject background = root.AddChild("Background");
        Aim(_camera.Object, Distance);
        Aim(_cameraPopup.Object, Distance);
        Aim(background, Distance - BackgroundDistance);
        background.LocalScale = new Vector3(BackgroundDistance * MathF.Tan(FieldOfView / 2 * Rotations.DegreesToRadians));
        _rays = AddFlat(background, "Rays", PreviewLooks.Rays);
        _rays.Object.LocalScale = new Vector3(1.3f);
        _hills = AddFlat(background, "Hills", PreviewLooks.Hills);
        _squareFx = AddFlat(background, "Frame", PreviewLooks.Glow, PreviewLooks.Frame);
        _hexFx = AddFlat(RotationRoot, "Ring", PreviewLooks.Glow, RarityGlow.Ring);
    }

    private bool IsUnlocked => GameModel.IsUnlocked(_key);

    /// <param name="isForOffer">Shows the landmark as if the player had it, but without the glowing frame.</param>
    public void Init(UniqueTile uniqueTile, BiomeTypes biome, bool isForOffer = false)
    {
        Cleanup();
        (_key, _biome, _isForOffer) = (uniqueTile.UnlockKey, biome, isForOffer);
        Enter(biome);
        World world = Runtime.Current.World;
        RarityViewConfig? rarity = world.Require<RarityManager>().Config.GetViewByTileId(_key);
        Color color = rarity?.Color ?? Color.White;
        (_hills.Mesh, _rays.Mesh) = (PreviewLooks.HillsOf(biome), rarity?.Background);
        _cameraPopup.Background = Color.Lerp(color, Color.White, 0.6f);
        _hexFx.SetValue("_Color", color);
        _squareFx.SetValue("_Color", color);

        _hex ??= world.Require<GridBehaviour>().Config.GetSampleHex(world.Require<UIManager>().Config.GetUISetType()).Create(RotationRoot);
        _hex.RarityIndicator?.Show(false);
        _hex.SetCoverData(GetHexData());
        _hex.SetHexPlace(HexPlaces.Preview);
        foreach (MeshRenderer renderer in _hex.Object.GetAllInChildren<MeshRenderer>(includeInactive: true))
            _defaultLooks[renderer] = (renderer.Materials, renderer.CastsShadow, renderer.Enabled);
        SetupDefaultState();
        _unlocks = GameModel.GetUnlock(_key).Subscribe(_ => UpdateUnlockState());
    }

    /// <summary>The biome whose table lists the landmark; Standard if no table does.</summary>
    public BiomeTypes GetUniqBiome() => ConfigAssets.Get<CoversConfig>().GetBiomeOfUniqueTile(_key) ?? BiomeTypes.Standard;

    /// <summary>Returns null for a landmark without a template; the room then shows a bare tile.</summary>
    public HexCoverData? GetHexData()
    {
        BiomeTypes biome = GetUniqBiome();
        if (Runtime.Current.World.Require<CoversManager>().GetUniqPrefab(_key, biome) is { } template)
            return HexCoverData.OfSolid(template.Prototype, biome, CoverRarityTypes.Unique);

        GameDebug.LogError($"Cover for {_key} not found");
        return null;
    }

    /// <summary>For a card. Its owner makes it visible, unless it is for an offer.</summary>
    public void SetupDefaultState()
    {
        Setup(_camera, isVisible: _isForOffer, hasRays: true);
        SetupSquareFx();
    }

    /// <summary>The landmark turns, and is seen in its colours even while it is locked.</summary>
    public void SetupPopupState()
    {
        SetupChestFinalState();
        SetupMaterials(viewActive: true);
        EnableRotation(true);
    }

    public void SetupCollectionsState() => Setup(_camera, isVisible: _isForOffer, hasRays: false);

    public void SetupChestFinalState()
    {
        Setup(_cameraPopup, isVisible: true, hasRays: false);
        _squareFx.Enabled = false;
    }

    public void UpdateUnlockState()
    {
        SetupSquareFx();
        SetupMaterials();
    }

    /// <param name="viewActive">Shows the landmark in its colours even while it is locked.</param>
    public void SetupMaterials(bool viewActive = false)
    {
        bool isOwned = viewActive || _isForOffer || IsUnlocked;
        _hills.Material = isOwned ? PreviewLooks.Hills : PreviewLooks.LockedHills;
        _camera.Background = isOwned ? PreviewLooks.SkyOf(_biome) : PreviewLooks.LockedSky;
        ShowTile(isOwned);
    }

    /// <summary>Removes the landmark. Its cover is pooled, so it gets its own materials back first.</summary>
    public void Cleanup()
    {
        _unlocks?.Dispose();
        EnableRotation(false);
        ShowTile(isOwned: true);
        _defaultLooks.Clear();
        if (_hex.Alive())
            _hex.SetCoverData(null);
    }

    public override void OnBeforeReturnToPool()
    {
        Cleanup();
        base.OnBeforeReturnToPool();
    }

    protected override void OnDestroy()
    {
        Cleanup();
        base.OnDestroy();
    }

    private static void Aim(SceneObject thing, float distance)
    {
        thing.LocalEuler = new Vector3(Pitch, 0, 0);
        thing.LocalPosition = new Vector3(0, 0.35f, 0) - thing.Forward * distance;
    }

    private static MeshRenderer AddFlat(SceneObject parent, string name, Material material, Mesh? mesh = null) =>
        parent.AddChild(name).Add(new MeshRenderer { Mesh = mesh, Material = material, CastsShadow = false, ReceivesShadow = false });

    private void Setup(Camera camera, bool isVisible, bool hasRays)
    {
        (_rays.Enabled, _hexFx.Enabled) = (hasRays, !hasRays && IsUnlocked);
        EnableRotation(false);
        RotationRoot.LocalRotation = Quaternion.Identity;
        SetupMaterials();
        UseCamera(camera, isVisible);
    }

    private void SetupSquareFx() => _squareFx.Enabled = !_isForOffer && IsUnlocked;

    private void ShowTile(bool isOwned)
    {
        foreach ((MeshRenderer renderer, (IReadOnlyList<Material> materials, bool castsShadow, bool isEnabled)) in _defaultLooks)
        {
            // A beam of light has no silhouette.
            bool isLight = materials is [{ Shader: "Glow" }];
            renderer.Materials = isOwned ? materials : [PreviewLooks.Silhouette];
            (renderer.CastsShadow, renderer.Enabled) = (castsShadow && isOwned, isEnabled && (isOwned || !isLight));
        }

        if (_hex != null)
            Animate(_hex.Object, moves: isOwned, hasParticles: isOwned);
    }
}
