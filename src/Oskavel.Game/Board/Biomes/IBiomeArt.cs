using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Board.Biomes;

/// <summary>What the board needs to draw a biome. The scene hands it in through <see cref="CoversManager.ArtOf"/>.</summary>
public interface IBiomeArt
{
    VisualPrefabsContainer Templates { get; }

    /// <summary>What surrounds the board during a level.</summary>
    ITemplate<SessionEnvironment> Environment { get; }

    /// <summary>Builds the meshes of all covers now instead of on first use.</summary>
    void Prepare();
}
