/*
 * Builds a card that the pool can use again, and plays its reveal. ShowContent or ShowResource
 * fills one of the two front faces and passes a grandeur to Dress, which sizes the light by it;
 * PlayAndWaitShow takes the length of the turn from the same number. The order is Rebind, one of
 * the Show methods, PlayAndWaitShow and PlayAndWaitHide. For the final layout, the card is
 * rebound, moved by SetFinalParent and grown by ShowFinalAnim. Running tweens are kept in two
 * fields so that Rebind can stop them.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Behaviours;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Reveal.Stage;
using Oskavel.Game.Rewards.Chests.Reveal.Views;
using Oskavel.Game.Rewards.Gallery.Cards;

namespace Oskavel.Game.Rewards.Chests.Reveal;

/// <summary>One card of a chest. It rises face down and turns over, for longer and with more rays and sparks the rarer it is.</summary>
public sealed class DropBase : PoolableObject
{
    private const float RevealedScale = 1.5f, RiseSeconds = 0.4f, SparkSeconds = 1.5f;

    /// <summary>
    /// The constructor is private, so cards are made through this template, which DropController
    /// hands to the pool.
    /// </summary>
    public static readonly ITemplate<DropBase> Template = NodeTemplate.Of("Drop", static node => node.Add(new DropBase(node)));

    private readonly UiNode _card, _front, _back, _resourceDropParent, _contentContainer;
    private readonly Image _resourceImage, _resourceTint, _backFace;
    private readonly Label _countText;
    private readonly Radiance _rays;
    private readonly Sparks _sparks;
    /// <summary>
    /// Two groups, because the label stays hidden until the card has turned, while the card itself
    /// is visible from the start.
    /// </summary>
    private readonly Group _cardGroup, _infoGroup;
    private readonly DropInfoHandler _dropInfoHandler;
    private SoundPlacements _soundPlacement;
    /// <summary>
    /// Set by Dress, so a card must be filled before SetFinalParent is called.
    /// </summary>
    private SceneObject _finalParent = null!;
    /// <summary>
    /// Null while the card shows a resource. Dress picks the face by it, so both Show methods set
    /// it first.
    /// </summary>
    private ContentViewBase? _view;
    /// <summary>
    /// The first is the motion that callers wait for. The second is the light, which runs on after
    /// that motion has ended and so needs its own handle.
    /// </summary>
    private Tween? _motion, _afterglow;

    /// <summary>0 for a resource, then one more for each rarity.</summary>
    private int _grandeur;

    private DropBase(UiNode node)
    {
        _rays = node.AddChild("Rays").Add(new Radiance { TakesHits = false });
        _rays.Object.Add(new RotateObject { Speed = new Vector3(0, 0, -12) });
        _sparks = node.AddChild("Sparks").Add(new Sparks { TakesHits = false });
        _card = node.AddChild("Card").At(Align.Center, RevealLooks.CardSize);
        _cardGroup = _card.Add<Group>();
        _front = _card.AddChild("Front").Fill();
        _contentContainer = _front.AddChild("Content").Fill();
        (_resourceDropParent, _resourceTint) = _front.AddTintedFace(Color.White);
        _resourceImage = _resourceDropParent.AddChild("Picture").AtPicture().AddIcon("coin", 124);
        _countText = _resourceDropParent.AddCardTitle(size: 40);

        _backFace = _card.AddPanel(new PanelStyle(new PanelShape { Radius = 22, Shadow = 14 }, Color.White), "Back");
        _back = _backFace.Node.Fill();
        _back.AddPanel(new PanelStyle(new PanelShape { Radius = 14, Ring = 4 }, Color.White.WithAlpha(0.8f)), "Border").Node.Fill(new Insets(12));
        _back.AddIcon("spark", 120);

        UiNode info = node.AddChild("Info").At(Align.Center, new Vector2(480, 78), new Vector2(0, 232));
        _infoGroup = info.Add(new Group { BlocksInput = false });
        _dropInfoHandler = info.Add(new DropInfoHandler(info));
    }

    public void ShowContent(GameContentTypes type, RarityType rarityType, string id, SceneObject finalGroup, IViewFactory factory)
    {
        // The card does not release the view. DropController does so for all cards by clearing the
        // factories.
        _view = factory.Create(id, _contentContainer);
        if (type == GameContentTypes.Unique)
            _dropInfoHandler.SetInfoUnique(rarityType, _view.Biome);
        else if (type == GameContentTypes.Super)
            _dropInfoHandler.SetInfoSuper();
        else
            _dropInfoHandler.SetInfoLife();

        // Super tiles and creatures get the plain sound whatever their rarity.
        bool isCool = type == GameContentTypes.Unique && rarityType != RarityType.Common;
        _soundPlacement = isCool ? SoundPlacements.CHEST_REWARD_COOL_ITEM_SHOW : SoundPlacements.CHEST_REWARD_ITEM_SHOW;
        Color? color = CardLooks.ViewOf(rarityType)?.Color;
        // The 1 keeps grandeur 0 free for resources. A rarity without a look of its own falls back
        // to gold.
        Dress(finalGroup, color ?? RevealLooks.Gold, grandeur: (int)rarityType + 1);
    }

    public void ShowResource(GameResourceTypes type, int count, SceneObject finalGroup)
    {
        _dropInfoHandler.SetInfoResource(type);
        var looks = ConfigAssets.Get<ChestViewConfig>();
        (_resourceImage.Sprite, _resourceTint.Color) = (looks.GetResourceSprite(type), looks.GetResourceTint(type));
        // Without a sprite the picture is turned off, and the tint and the count still show.
        _resourceImage.Enabled = _resourceImage.Sprite != null;
        _countText.Text = $"+{count.UIFormat(0)}";
        (_view, _soundPlacement) = (null, SoundPlacements.CHEST_REWARD_ITEM_SHOW);
        Dress(finalGroup, RevealLooks.Gold, grandeur: 0);
    }

    /// <param name="from">Where it comes out of the chest.</param>
    public Task PlayAndWaitShow(Vector3 from, CancellationToken token)
    {
        (_card.Position, _card.LocalScale) = (from, new Vector3(0.15f));

        // A face that changes more than three times a second would flicker.
        (int halfTurns, float turnSeconds) = _grandeur switch { < 3 => (1, 0.3f), 3 => (1, 0.6f), _ => (3, 1.05f) };
        // Rebind left the card face up, so it is turned before the rise or its front would show
        // too early. An odd number of half turns starts face down, as the cosine of 1 or 3 times
        // pi is -1. Three half turns in 1.05 s take 0.35 s each, which keeps below three changes a
        // second.
        TurnOver(halfTurns);
        // Shine is called between the turn and the label, so sound and light start once the front
        // is in full view.
        return Play(new Sequence()
            .Append(_card.AnchoredMoveYTo(0, RiseSeconds).Ease(Ease.OutBack))
            .Join(_card.ScaleTo(RevealedScale, RiseSeconds))
            .Append(Tween.Between(halfTurns, 0, turnSeconds, TurnOver).Ease(Ease.Linear))
            .Append(Shine)
            .Append(_infoGroup.FadeTo(1, 0.2f))
            .Join(_card.PunchScale(new Vector3(0.05f + 0.03f * _grandeur), 0.3f, vibrato: 2, elasticity: 0)), token);
    }

    public Task PlayAndWaitHide(CancellationToken token)
    {
        const float Seconds = 0.25f;
        // Jumps the light to its end, with the rays at full size. Otherwise its tween and the one
        // below would both drive their scale.
        _afterglow?.Kill(complete: true);
        return Play(new Sequence()
            .Append(_card.AnchoredMoveXTo(-260, Seconds).Ease(Ease.InQuad))
            .Join(_card.ScaleTo(0.8f, Seconds))
            .Join(_cardGroup.FadeTo(0, Seconds))
            .Join(_infoGroup.FadeTo(0, Seconds))
            .Join(_rays.Object.ScaleTo(0, Seconds)), token);
    }

    public void SetFinalParent()
    {
        // The card gives up its place on the screen, so that the group it joins decides where it
        // stands.
        Object.SetParent(_finalParent, keepWorldPlace: false);
        _view?.ShowSecondState();
    }

    public void ShowFinalAnim()
    {
        // Starts from nothing and is not awaited, so the cards of the final layout can overlap as
        // they grow.
        _card.LocalScale = Vector3.Zero;
        _motion = _card.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
    }

    /// <summary>Stops its motion and leaves the card face up, without labels or light.</summary>
    public void Rebind()
    {
        // Both tweens are killed before the values are set, since a running one would change them
        // again.
        _motion?.Kill();
        _afterglow?.Kill();
        TurnOver(0);
        (_card.AnchoredPosition, _card.LocalScale, _cardGroup.Alpha) = (Vector2.Zero, Vector3.One, 1);
        (_infoGroup.Alpha, _sparks.Progress, _rays.Object.LocalScale) = (0, 0, Vector3.Zero);
    }

    /// <summary>
    /// SetFinalParent may have moved a pooled card into another group, so its own node gets back
    /// its place and size before it is dealt again.
    /// </summary>
    public void ResetRect() => ((UiNode)Object).At(Align.Center, RevealLooks.CardSize).LocalScale = Vector3.One;

    /// <summary>
    /// Scales the light with grandeur. At 0 there are 8 sparks and no rays; at 3 there are 8 + 4 *
    /// 9 = 44 sparks across 1010 and 6 + 9 = 15 rays across 1110.
    /// </summary>
    private void Dress(SceneObject finalGroup, Color color, int grandeur)
    {
        (_finalParent, _grandeur) = (finalGroup, grandeur);
        _resourceDropParent.SetActive(_view == null);
        _backFace.Color = color;
        _sparks.Color = Color.Lerp(color, Color.White, 0.4f);
        (_sparks.Count, _sparks.Node.SizeDelta) = (8 + 4 * grandeur * grandeur, new Vector2(620 + 130 * grandeur));
        _rays.Color = Color.Lerp(color, Color.White, 0.5f).WithAlpha(0.5f + 0.06f * grandeur);
        (_rays.Rays, _rays.Node.SizeDelta) = (grandeur == 0 ? 0 : 6 + 3 * grandeur, new Vector2(660 + 150 * grandeur));
    }

    /// <param name="halfTurnsLeft">0 is face up.</param>
    private void TurnOver(float halfTurnsLeft)
    {
        // The cosine gives the width at which a turning card is seen. With 0.75 half turns left it
        // is about -0.71, so the back is 0.71 wide and the front 0. At 0.5 both are 0, which hides
        // the change of faces.
        float facing = MathF.Cos(MathF.PI * halfTurnsLeft);
        _front.LocalScale = new Vector3(MathF.Max(0, facing), 1, 1);
        _back.LocalScale = new Vector3(MathF.Max(0, -facing), 1, 1);
        _back.SetActive(facing < 0);
    }

    private void Shine()
    {
        SoundManager.Instance.PlaySound(_soundPlacement);
        _view?.ShowFirstState();
        // Not awaited: the sparks take 1.5 s and go on while the label appears and the card is
        // held.
        _afterglow = new Sequence()
            .Append(Tween.Between(0, 1, SparkSeconds, progress => _sparks.Progress = progress).Ease(Ease.Linear))
            .Join(_rays.Object.ScaleTo(1, 0.4f))
            .TiedTo(Object);
    }

    /// <summary>
    /// Stores the motion before waiting for it, so that Rebind can kill it.
    /// </summary>
    private Task Play(Tween motion, CancellationToken token) => (_motion = motion.TiedTo(Object)).Ended(token);
}
