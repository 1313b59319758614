/*
 * Announces a completed collection and shows its prize through the view factories of the chest
 * reveal. Build lays out the card with empty texts and an empty place for the prize, SetData fills
 * them in for one collection, and OnCloseComplete releases the prize. Build must therefore run
 * before SetData.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Rewards.Chests.Reveal;
using Oskavel.Game.Rewards.Chests.Reveal.Views;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Results;
using static Oskavel.Game.Rewards.Collections.CollectionsConfigs;

namespace Oskavel.Game.Rewards.Collections;

/// <summary>Says that a collection is complete, and shows the building or the creature that it has won.</summary>
public sealed class CollectionPopup : PopupWithData<CollectionConfigItem>
{
    private const float CardScale = 1.25f;

    /// <summary>
    /// SetData looks the reward type up here and throws if it is missing, so a new
    /// CollectionRewardType needs a factory as well.
    /// </summary>
    private readonly Dictionary<CollectionRewardType, IViewFactory> _prizes = new()
    {
        [CollectionRewardType.Super] = new SuperViewFactory(),
        [CollectionRewardType.Life] = new LifeViewFactory(),
    };

    private Label _name = null!;
    private UiNode _prizePlace = null!;
    private Label _text = null!;
    private Button _continueButton = null!;

    public CollectionPopup() => Prewarm = false;

    protected internal override Button? WayOut => _continueButton;

    protected internal override bool OutlivesLevel => true;

    public override void SetData(CollectionConfigItem data)
    {
        _name.Text = Localization.LocalizeCode(data.LocalisationKey);
        // The text code ends in the enum's name, as in collection_won_Super, so renaming a value
        // changes the text that is looked up.
        _text.Text = Localization.LocalizeCode($"collection_won_{data.Reward.RewardType}");
        _prizes[data.Reward.RewardType].Create(data.Reward.RewardEntityId, _prizePlace);
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("collection_won"), closes: false);
        _name = card.AddText("", Theme.Current.Heading);
        UiNode stage = card.AddChild(new UiNode("Prize") { SizeDelta = RevealLooks.CardSize * CardScale });
        stage.AddRays(RevealLooks.CardSize.Y * CardScale * 1.5f);
        _prizePlace = stage.AddChild("Card").At(Align.Center, RevealLooks.CardSize);
        // The place keeps the card's normal size and is scaled up to the size that the stage
        // reserves: a width of 200 would show as 250.
        _prizePlace.LocalScale = new Vector3(CardScale);
        _text = card.AddText("");
        _continueButton = card.AddButton(Localization.LocalizeCode("continue"), Close);
    }

    protected override void OnCloseComplete()
    {
        // Released only when closing is complete, so that the prize stays visible until then.
        // Clearing a factory that made nothing has no effect.
        foreach (IViewFactory prize in _prizes.Values)
            prize.Clear();
        base.OnCloseComplete();
    }
}
