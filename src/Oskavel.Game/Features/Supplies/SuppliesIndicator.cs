using System.Globalization;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.Supplies;

/// <summary>Shows what lies on a tile.</summary>
public sealed class SuppliesIndicator : PoolableObject
{
    public SceneObject? VisualRoot { get; init; }

    public Label? CountText { get; init; }

    /// <summary>Holds <see cref="CountText"/>, and is hidden while that is empty.</summary>
    public SceneObject? CountBadge { get; init; }

    public IReadOnlyList<VisualState> States { get; init; } = [];

    public void SetState(SuppliesType type, bool isActive, int count)
    {
        VisualRoot?.SetActive(true);
        bool showsCount = type == SuppliesType.Tiles && ConfigAssets.Get<SuppliesManagerConfig>().ShowCountOnTilesSupplies;
        CountText?.Text = showsCount ? count.ToString(CultureInfo.InvariantCulture) : "";
        CountBadge?.SetActive(showsCount);
        foreach (VisualState state in States)
            state.StateObject.SetActive(state.SuppliesType == type && state.IsActive == isActive);
    }

    public override void OnBeforeReturnToPool()
    {
        base.OnBeforeReturnToPool();
        VisualRoot?.SetActive(false);
    }

    /// <summary>What is shown for a kind of supplies, on a tile that is active or not.</summary>
    public sealed record VisualState(SuppliesType SuppliesType, bool IsActive, SceneObject StateObject);
}
