using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Gallery.Pages;

/// <summary>One page of the gallery. The window makes it fill the room beside the biomes, and destroys it after <see cref="Deinit"/>.</summary>
public abstract class AdvancedGalleryPageView : UIElementBase
{
    public abstract void Init();

    public abstract void Deinit();
}
