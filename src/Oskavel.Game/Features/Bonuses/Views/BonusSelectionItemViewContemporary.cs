/*
 * Makes a card for a single offer, which is destroyed after its pick instead of being refilled.
 * Cards come from Template, and three buttons feed the one Clicked stream, so the popup needs no
 * knowledge of which was tapped. While the card slides or leaves, its group takes no input.
 * BonusUse and SlideTo run side by side on different cards: the picked one shows its check mark
 * and fades, while the others wait for the mark and then close the gap.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>The card of one offered bonus. A tap anywhere on it picks it.</summary>
public sealed class BonusSelectionItemViewContemporary : Component
{
    /// <summary>
    /// The 84 below the face hold the button: it is 68 high and stands 18 above the lower edge, so
    /// its top is at 86, and the description ends 94 above that edge.
    /// </summary>
    public const float Height = BonusFace.Height + 84;

    public static readonly ITemplate<BonusSelectionItemViewContemporary> Template =
        NodeTemplate.Of("Gift", static node => node.Add(new BonusSelectionItemViewContemporary(node)));

    private const float LeaveDuration = 0.66f;

    private readonly BonusFace _face;
    private readonly Group _group;
    private readonly Button _cardButton;
    private readonly Button _claimButton;
    private readonly Button _adsButton;

    private BonusSelectionItemViewContemporary(UiNode node)
    {
        Node = node;
        node.SizeDelta = new Vector2(BonusFace.Width, Height);
        node.Add<Image>(Theme.Current.Card.ApplyTo);
        _group = node.Add<Group>();
        _face = new BonusFace(node, UISetTypes.Contemporary);
        ButtonStyle style = Theme.Current.Button with { Size = new Vector2(BonusFace.Width - 40, 68), IconSize = 30 };
        _claimButton = node.AddButton(Localization.LocalizeCode("bonus_selection_take"), style: style);
        _adsButton = node.AddRewardedButton(BonusSelectionPopupBase.AdditionalBonusPlace, onClick: null, style: style);
        _claimButton.Node.At(Align.Bottom, style.Size, new Vector2(0, 18));
        _adsButton.Node.At(Align.Bottom, style.Size, new Vector2(0, 18));
        _cardButton = node.Add<Button>();
        // Whichever button is active, a tap arrives here as the same event.
        Clicked = Observable.Merge(_cardButton.Clicked, _claimButton.Clicked, _adsButton.Clicked);
        MarkAsForAds(false);
    }

    public UiNode Node { get; }

    public Observable<Unit> Clicked { get; }

    public bool IsUsed { get; private set; }

    public void SetData(IBonusInfo bonus, BiomeTypes biomeType) => _face.Show(bonus, biomeType);

    /// <summary>
    /// The two buttons share one place, so exactly one of them is active after each call.
    /// </summary>
    public void MarkAsForAds(bool isForAds)
    {
        _cardButton.Price = isForAds ? "Advertisement" : null;
        _claimButton.Object.SetActive(!isForAds);
        _adsButton.Object.SetActive(isForAds);
    }

    /// <summary>Slides to the place of a card that is being picked. It takes no taps on the way.</summary>
    public void SlideTo(Vector2 place)
    {
        // Blocked from the call on, so also during the delay: 0.35 seconds of waiting and 0.66 of
        // moving make about a second without taps.
        _group.BlocksInput = false;
        Node.AnchoredMoveTo(place, LeaveDuration).Delay(BonusFace.ReceiveDuration).Ease(Ease.InOutQuad).OnRealTime()
            .OnComplete(() => _group.BlocksInput = true);
    }

    /// <summary>Completes when the card starts to fade. It is destroyed when it has faded.</summary>
    public async Task BonusUse()
    {
        // Set before the first await, because the popup asks for the remaining cards as soon as
        // this method returns its task, and a picked card must not be among them.
        IsUsed = true;
        _group.BlocksInput = false;
        _claimButton.Object.SetActive(false);
        _adsButton.Object.SetActive(false);
        await _face.ShowReceived();
        // The popup can remove its cards while the check mark grows, and then there is nothing
        // left to fade.
        if (this.Alive())
            _ = _group.FadeTo(0, LeaveDuration).Ease(Ease.OutCubic).OnRealTime().OnComplete(Object.Destroy);
    }
}
