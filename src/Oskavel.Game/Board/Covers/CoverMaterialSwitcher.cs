using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Covers;

/// <summary>
/// Gives a part of a cover the material of its state and place. Where a list has no material for a state, that of the other
/// list holds, and where neither has one, the part keeps its material.
/// </summary>
public sealed class CoverMaterialSwitcher : Component
{
    private CoverStates _coverState;
    private HexPlaces _place;

    /// <summary>Null means the one above this object.</summary>
    public Cover? Cover { get; set; }

    /// <summary>Null means the one on this object.</summary>
    public MeshRenderer? Renderer { get; set; }

    /// <summary>Everywhere but on the board.</summary>
    public IReadOnlyList<CoverSwitcherMaterialData> HandMaterials { get; init; } = [];

    /// <summary>On the board.</summary>
    public IReadOnlyList<CoverSwitcherMaterialData> FieldMaterials { get; init; } = [];

    protected override void OnWake()
    {
        Renderer ??= Get<MeshRenderer>();
        if (Renderer == null)
            return;

        Cover ??= Object.GetInParents<Cover>(includeInactive: true);
        Cover?.RegisterCoverSwitcher(this);
        // Values of a single renderer would keep it from being drawn together with others.
        if (GameModel.GetBoolParam(GameKeys.GPUInstancingEnable, false).Value)
            Renderer.ClearValues();
    }

    public void SetPlace(HexPlaces place)
    {
        // What it was shown with beside the board would keep it apart from the land there.
        if (place == HexPlaces.Pool)
            Renderer?.ClearValues();
        _place = place;
        UpdateCoverState();
    }

    public void SwitchCoverState(CoverStates state)
    {
        _coverState = state;
        UpdateCoverState();
    }

    public void UpdateCoverState()
    {
        if (Renderer != null && GetMaterialForStateAndPlace(_place, _coverState) is { } material && Renderer.Material != material)
            Renderer.Material = material;
    }

    public Material? GetMaterialForStateAndPlace(HexPlaces place, CoverStates state)
    {
        (IReadOnlyList<CoverSwitcherMaterialData> own, IReadOnlyList<CoverSwitcherMaterialData> other) =
            place == HexPlaces.Field ? (FieldMaterials, HandMaterials) : (HandMaterials, FieldMaterials);
        return MaterialOf(own, state) ?? MaterialOf(other, state);
    }

    private static Material? MaterialOf(IReadOnlyList<CoverSwitcherMaterialData> materials, CoverStates state)
    {
        for (int i = 0; i < materials.Count; i++)
        {
            if (materials[i].CoverState == state)
                return materials[i].Material;
        }

        return null;
    }
}
