using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>The card of one collectable thing.</summary>
public abstract class AdvancedGalleryBaseItemView : UIElementBase
{
    /// <summary>The id under which a page scrolls to it.</summary>
    public abstract string GetItemId();
}
