/*
 * Creates a fresh card for each bonus whenever data is set, and removes them all once the popup
 * has closed. A tap starts the base's Pick with the card's index, and Pick calls back ShowTaken
 * for that card and ShowRest for the others.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using R3;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>Cards side by side. The one that is picked fades, and the others slide together.</summary>
public sealed class BonusSelectionPopupContemporary : BonusSelectionPopupBase
{
    /// <summary>
    /// Picked cards stay in the list even after they are destroyed, so that an index into the offer
    /// keeps finding its card.
    /// </summary>
    private readonly List<BonusSelectionItemViewContemporary> _itemViews = [];
    private UiNode _itemContainer = null!;

    public override void SetData(BonusSelectionPopupArgs data)
    {
        base.SetData(data);
        RemoveItems();
        foreach ((int index, Bonus bonus) in GetCurrentBonuses().Index())
        {
            BonusSelectionItemViewContemporary item = BonusSelectionItemViewContemporary.Template.Create(_itemContainer);
            item.Object.Name = $"Gift {index + 1}";
            item.Node.AnchoredPosition = BonusFace.Placement(index, GetCurrentBonuses().Count);
            item.SetData(bonus, Biome);
            // The index is the one in the offer, not the place on the screen, so it holds after
            // the cards have moved.
            item.Clicked.Subscribe(_ => TaskUtils.AvoidUnobserved(Pick(index)));
            _itemViews.Add(item);
        }
    }

    protected override void Build(UiNode root) => _itemContainer = AddFrame(root, BonusSelectionItemViewContemporary.Height).Items;

    protected override void OnCloseComplete()
    {
        RemoveItems();
        base.OnCloseComplete();
    }

    protected override void CompletePickRecord(Dictionary<string, string> record) => record["source"] = "";

    /// <summary>
    /// Pick waits for this task, so the popup closes after the last pick only when the check mark
    /// is complete.
    /// </summary>
    protected override Task ShowTaken(int index) => _itemViews[index].BonusUse();

    protected override void ShowRest(bool isForAds)
    {
        List<BonusSelectionItemViewContemporary> rest = _itemViews.FindAll(static item => !item.IsUsed);
        // This index counts only the remaining cards. When the middle one of three is picked, the
        // others slide from -284 and 284 to -142 and 142.
        foreach ((int index, BonusSelectionItemViewContemporary item) in rest.Index())
        {
            item.MarkAsForAds(isForAds);
            item.SlideTo(BonusFace.Placement(index, rest.Count));
        }
    }

    private void RemoveItems()
    {
        _itemContainer.DestroyAllChildren(isImmediate: false);
        _itemViews.Clear();
    }
}
