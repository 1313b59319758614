/*
 * Adds to a board lock the ground that covers its whole area. Init hides the ground, SetArea
 * builds, places, colours and shows it, and Remove waits for the unlock time before it calls back.
 * SetArea needs the item to sit under a HexView, and it copies the icon's colour to the rim, so
 * the icon must have its colour first.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Looks;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>The flag of a locked area on the board, with the ground of the whole area.</summary>
public abstract class FlagHexViewItem3d : LockHexViewItem3d, ILockedAreaViewItem
{
    private const float GroundOpacity = 0.85f;

    public MeshRenderer AreaRenderer { get; init; } = null!;

    /// <summary>In seconds.</summary>
    protected abstract float UnlockTime { get; }

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        // A pooled item would otherwise show its former area until SetArea runs.
        AreaRenderer.Object.SetActive(false);
    }

    public void SetArea(IReadOnlyList<Hex> area, Vector3 centre)
    {
        // Placed against the cell, whose scale is zero while it appears.
        Vector3 cell = Object.GetInParents<HexView>(includeInactive: true)!.Hex.HexCoord.WorldPosition();
        // The mesh is laid out from board coordinates, so the cell's own position is taken off: a
        // cell at (3, 0, 2) gives x -3 and z -2.
        AreaRenderer.Object.LocalPosition = new Vector3(0, EffectMeshes.Ground, 0) - cell;
        AreaRenderer.Mesh = MeshGenerator.GetHexesMeshWithBorders([.. area.Select(hex => hex.HexCoord)], Vector2.Zero);
        AreaRenderer.Material!.Set("_RimColor", IconRenderer.Material!.Color);
        if (Session is { } session && Runtime.Current.World.Require<CoversManager>().Config.GetBiomeConfig(session.Biome.Value) is { } biome)
            AreaRenderer.Material.Color = biome.GetLockedAreaColor(session.LevelType).WithAlpha(GroundOpacity);
        AreaRenderer.Object.SetActive(true);
    }

    public override void Remove(Action<bool> callback) => After(UnlockTime, () => callback(true));
}
