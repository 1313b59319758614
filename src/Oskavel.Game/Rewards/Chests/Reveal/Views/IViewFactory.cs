using Oskavel.Engine.Ui;

namespace Oskavel.Game.Rewards.Chests.Reveal.Views;

/// <summary>Makes the live previews of one kind of collectable thing, and owns them until it is cleared.</summary>
public interface IViewFactory
{
    /// <summary>Throws <see cref="ArgumentException"/> for an id that no biome has.</summary>
    ContentViewBase Create(string id, UiNode container);

    void Clear();
}
