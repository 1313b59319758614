using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.Regions.Views;

/// <summary>
/// The clouds over a locked region, and its outline. When the stars have reached its price, golden light shines through the clouds,
/// and the outline is golden too.
/// </summary>
public sealed class RegionDrawer : HexAreaDrawer
{
    private const string Dissolve = "_Dissolve";
    private const float DissolvedRadius = 35;
    private const float DissolveSeconds = 5;
    private const float GlowSeconds = 0.6f;

    private readonly CompositeDisposable _compositeDisposable = new();
    private Tween? _glowing;

    /// <summary>Holds the ground and the outlines, but not the clouds, which outlast them.</summary>
    public required SceneObject VisualRoot { get; init; }

    public required SceneObject CloudsRoot { get; init; }

    /// <summary>The mist between the puffs, in the shape of the area.</summary>
    public required MeshRenderer CloudMeshRenderer { get; init; }

    public required SceneObject PuffsRoot { get; init; }

    public required Material PuffMaterial { get; init; }

    public void Init(Region region, GameManager gameManager)
    {
        _compositeDisposable.Clear();
        Vector3 center = region.RegionCenter;
        var pivot = new Vector2(-center.X, -center.Z);
        Object.Position = center + new Vector3(0, Height, 0);
        Create(region.Hexes, pivot);
        PuffMaterial.Set("_Middle", new Vector4(center, 0));
        RegionLooks.AddPuffs(PuffsRoot, region.Hexes, PuffMaterial);

        gameManager.ObserveStars()
            .CombineLatest(region.IsAvailable, (stars, isAvailable) => isAvailable && stars >= region.UnlockPrice)
            .DistinctUntilChanged()
            .Subscribe(ShowLook)
            .AddTo(_compositeDisposable);
        region.IsUnlock.Subscribe(isUnlocked => VisualRoot.SetActive(!isUnlocked)).AddTo(_compositeDisposable);
    }

    /// <summary>With animation the clouds part from the middle outwards.</summary>
    public void RemoveClouds(bool withAnimation)
    {
        if (!withAnimation)
        {
            CloudsRoot.SetActive(false);
            return;
        }

        SoundManager.Instance.PlaySound(SoundPlacements.REGION_UNLOCKED);
        new Sequence()
            .Append(CloudMeshRenderer.Material!.NumberTo(Dissolve, DissolvedRadius, DissolveSeconds).Ease(Ease.InQuad))
            .Join(PuffMaterial.NumberTo(Dissolve, DissolvedRadius, DissolveSeconds).Ease(Ease.InQuad))
            .TiedTo(this)
            .OnComplete(CloudsRoot.Destroy);
    }

    protected override void OnMeshCreated(Mesh mesh)
    {
        base.OnMeshCreated(mesh);
        CloudMeshRenderer.Mesh = mesh;
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void ShowLook(bool isAffordable)
    {
        ActiveVisualRoot.SetActive(isAffordable);
        InactiveVisualRoot.SetActive(!isAffordable);
        _glowing?.Kill();
        _glowing = PuffMaterial.NumberTo("_Glow", isAffordable ? 1 : 0, GlowSeconds).TiedTo(this);
    }
}
