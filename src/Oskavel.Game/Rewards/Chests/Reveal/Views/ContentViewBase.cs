using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

/// <summary>The face of a card that shows a collectable thing. Its room runs only while the card is shown.</summary>
public abstract class ContentViewBase(AdvancedGalleryBaseRenderRoom room, BiomeTypes biome) : Component
{
    public BiomeTypes Biome { get; } = biome;

    /// <summary>Called when the card has turned face up.</summary>
    public virtual void ShowFirstState()
    {
    }

    /// <summary>Called when the card takes its place among the others.</summary>
    public virtual void ShowSecondState()
    {
    }

    protected override void OnEnable() => room.Object.SetActive(true);

    protected override void OnDisable()
    {
        if (room.Alive())
            room.Object.SetActive(false);
    }
}
