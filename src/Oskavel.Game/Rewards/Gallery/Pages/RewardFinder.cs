/*
 * Aims one pointer at a card whose rewards can still be collected. Update has to run again
 * whenever the list or its cards move, because only there are the pointer's place, direction and
 * target id refreshed. It takes its target from GetNearestOffScreenView and hides the pointer when
 * there is none. A click reads the id that the last Update stored and hands it to the gallery as
 * its scroll target.
 */
using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Rewards.Gallery.Cards;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>Points to the nearest card of a page whose gems wait, while no such badge is in view. A tap on the pointer scrolls there.</summary>
internal sealed class RewardFinder
{
    /// <summary>How far from the middle of the list the pointer may stand, as shares of the list's size.</summary>
    private static readonly Vector2 Reach = new(0.45f, 0.4f);

    private readonly AdvancedGalleryRewardPointerOffScreen _pointer;
    private readonly AdvancedGalleryManager _gallery;
    private readonly ScrollView _list;
    /// <summary>
    /// Scratch list for the search, cleared and refilled for each view.
    /// </summary>
    private readonly List<AdvancedGalleryUnlockReward> _badges = [];

    public RewardFinder(UiNode page, ScrollView list, AdvancedGalleryManager gallery)
    {
        (_list, _gallery) = (list, gallery);
        _pointer = AdvancedGalleryRewardPointerOffScreen.Template.Create(page);
        _pointer.Object.SetActive(false);
        _pointer.Button.Clicked.Subscribe(_ =>
        {
            gallery.ResetScrollToId();
            gallery.SetScrollToId(_pointer.ItemId);
        });
    }

    public void Update<T>(OrderedMap<T, AdvancedGalleryBaseItemView> views)
        where T : notnull
    {
        // With nothing pending the views aren't searched at all.
        AdvancedGalleryBaseItemView? nearest = _gallery.PendingUnlockRewards.Count > 0 ? GetNearestOffScreenView(views) : null;
        _pointer.Object.SetActive(nearest != null);
        if (nearest == null)
            return;

        // Only the position is clamped; the direction keeps the full way. In a list of 800 by 600
        // the reach is (360, 240), so a card at (100, -900) puts the pointer at (100, -240).
        Vector2 way = WayTo(nearest), reach = Reach * _list.Node.Size;
        ((UiNode)_pointer.Object).AnchoredPosition = Vector2.Clamp(way, -reach, reach);
        _pointer.UpdateDir(new Vector3(way, 0));
        _pointer.ItemId = nearest.GetItemId();
    }

    private AdvancedGalleryBaseItemView? GetNearestOffScreenView<T>(OrderedMap<T, AdvancedGalleryBaseItemView> views)
        where T : notnull
    {
        AdvancedGalleryBaseItemView? nearest = null;
        foreach ((_, AdvancedGalleryBaseItemView view) in views)
        {
            _badges.Clear();
            if (view.Object.ActiveSelf)
                view.CollectPendingRewards(_badges);
            foreach (AdvancedGalleryUnlockReward badge in _badges)
            {
                // One badge in view ends the search, even if a candidate was already found.
                if (_list.Shows((UiNode)badge.Object))
                    return null;
                // The distance is that of the card, not of its badge, so further badges of the
                // same card change nothing.
                if (nearest == null || WayTo(view).LengthSquared() < WayTo(nearest).LengthSquared())
                    nearest = view;
            }
        }

        return nearest;
    }

    private Vector2 WayTo(AdvancedGalleryBaseItemView view) => _list.Node.RectOf(view.Node).Center - _list.Node.Rect.Center;
}
