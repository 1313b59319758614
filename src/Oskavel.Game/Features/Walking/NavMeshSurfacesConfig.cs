using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Walking;

public sealed class NavMeshSurfacesConfig : ManagerConfigBase
{
    public IReadOnlyList<LayerBinding> LayerBindings { get; set; } = [];

    /// <summary>Seconds without a change of its cover, after which a surface is updated.</summary>
    public float RebuildDelay { get; set; } = 0.3f;

    /// <summary>Smaller areas carry nobody. A whole tile has 2.6.</summary>
    public float MinRegionArea { get; set; } = 1.95f;

    /// <summary>The first binding of a cover, or null.</summary>
    public LayerBinding? GetBinding(CoverTypes coverType) => LayerBindings.FirstOrDefault(binding => binding.CoverType == coverType);
}
