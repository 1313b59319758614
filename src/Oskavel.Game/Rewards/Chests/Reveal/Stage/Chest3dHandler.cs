using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Rewards.Chests.Reveal.Stage;

/// <summary>The picture of the chest: in the middle of its parent while the chest arrives, then lower, to make room for the cards.</summary>
public sealed class Chest3dHandler : Component
{
    private const float Side = 620, DealingY = -186, DealingScale = 0.68f, StepAsideSeconds = 0.35f;

    private readonly ChestViewConfig _chestViewConfig = ConfigAssets.Get<ChestViewConfig>();
    private readonly TextureImage _picture;
    private ChestRenderRoom? _room;
    private Tween? _stepAside;

    public Chest3dHandler(UiNode node) => _picture = node.At(Align.Center, new Vector2(Side)).Add(new TextureImage { TakesHits = false });

    /// <summary>Null while no chest is shown.</summary>
    public Chest? Chest { get; private set; }

    /// <summary>Where the cards come out. It moves with the chest.</summary>
    public Vector3 Mouth => _picture.Node.ToWorldPoint(new Vector3(0, -46, 0));

    /// <param name="processOpen">Called when the chest has opened; at once for a placement without a model.</param>
    public void CreateChest(ChestPlacement placement, Action processOpen)
    {
        RemoveChest();
        if (_chestViewConfig.GetChest(placement) is not { } template)
        {
            GameDebug.LogError($"There is no chest model for {placement}.");
            processOpen();
            return;
        }

        _room = ChestRenderRoom.Template.Create();
        _room.Init();
        _picture.Texture = _room.RenderTexture;
        (_picture.Node.AnchoredPosition, _picture.Node.LocalScale) = (new Vector2(0, 40), Vector3.One);
        Chest = Pool.Instance.CreateObject(template, _room.RotationRoot)!;
        Chest.Show(() =>
        {
            _stepAside = new Sequence()
                .Append(_picture.Node.AnchoredMoveYTo(DealingY, StepAsideSeconds))
                .Join(_picture.Node.ScaleTo(DealingScale, StepAsideSeconds))
                .TiedTo(Object);
            processOpen();
        }, placement);
    }

    public void RemoveChest()
    {
        _stepAside?.Kill();
        Chest?.ReturnToPool();
        _room?.Object.Destroy();
        (Chest, _room, _picture.Texture) = (null, null, null);
    }

    protected override void OnDestroy() => _room?.Object.Destroy();
}
