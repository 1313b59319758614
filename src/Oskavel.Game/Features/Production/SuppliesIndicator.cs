using System.Globalization;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Production;

/// <summary>Shows what lies on a tile.</summary>
public sealed class SuppliesIndicator : PoolableObject
{
    public SceneObject? VisualRoot { get; init; }

    public Label? CountText { get; init; }

    public IReadOnlyList<VisualState> States { get; init; } = [];

    public void SetState(SuppliesType type, bool isActive, int count)
    {
        VisualRoot?.SetActive(true);
        CountText?.Text = type == SuppliesType.Tiles ? count.ToString(CultureInfo.InvariantCulture) : "";
        foreach (VisualState state in States)
            state.StateObject.SetActive(state.SuppliesType == type && state.IsActive == isActive);
    }

    /// <summary>What is shown for a kind of supplies, on a tile that is active or not.</summary>
    public sealed record VisualState(SuppliesType SuppliesType, bool IsActive, SceneObject StateObject);
}
