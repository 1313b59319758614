/*
 * Builds a badge for each visible state on waking, then lets every model update switch between
 * them and move the node with its hex. The hex is known by its local coordinate, which stays
 * fixed, while the model's HexWorldCoords tells where it lies now. The subscription made in OnWake
 * lasts until OnDestroy.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Pointers;

/// <summary>A tick or a cross over one hex of a blueprint. An empty hex has neither: its badge on the board says what it requires.</summary>
public sealed class SuperTilePlacingUiHexStateIndicator(SuperTile superTile, HexCoord localHexCoord, Camera? gameCamera) : Component
{
    private const float Diameter = 40;

    /// <summary>
    /// Holds Success, Busy and Forbidden only. SetState compares each entry with the new state, so
    /// a state without an entry switches all badges off.
    /// </summary>
    private readonly Dictionary<SuperTileHexStates, UiNode> _stateRoots = [];
    private IDisposable? _updates;

    public SuperTileHexStates State { get; private set; }

    public void SetState(SuperTileHexStates state)
    {
        State = state;
        foreach ((SuperTileHexStates rootState, UiNode root) in _stateRoots)
            root.SetActive(rootState == state);
    }

    protected override void OnWake()
    {
        UiNode look = ((UiNode)Object).AddChild("Look");
        look.Add(new ZoomScaler { ScaleFromZoom = Curve.Straight((0, 1), (1, 0.6f)), MaxLift = 0 });
        AddState(look, SuperTileHexStates.Success, BlueprintLooks.Green, "check");
        AddState(look, SuperTileHexStates.Busy, BlueprintLooks.Amber, "lock");
        AddState(look, SuperTileHexStates.Forbidden, BlueprintLooks.Red, "close");

        Pinned pinned = Object.Add(new Pinned { Camera = gameCamera, StaysInside = true });
        // Prepending the present model runs the callback during this call, so the badge starts out
        // right without waiting for a change. The badges and the pin must therefore exist first.
        _updates = superTile.OnModelUpdatedAsObservable().Prepend(superTile.Model).Subscribe(model =>
        {
            SetState(model.GetLocalHexState(localHexCoord));
            pinned.Point = model.HexWorldCoords[localHexCoord].WorldPosition() + new Vector3(0, 0.1f, 0);
            pinned.Place();
        });
    }

    protected override void OnDestroy() => _updates?.Dispose();

    private void AddState(UiNode look, SuperTileHexStates state, Color color, string icon)
    {
        // A white disc 40 across lies under a coloured one of 34, which leaves a white rim of 3.
        UiNode root = _stateRoots[state] = look.AddDisc($"{state}", Diameter, Color.White, shadow: 6).Node;
        root.AddDisc("Face", Diameter - 6, color);
        root.AddIcon(icon, Diameter * 0.52f);
    }
}
