/*
 * Keeps a blueprint's hexes and outline in step with its super tile, and leaves to subclasses when
 * to show and what to create. OnWake builds the parts once and subscribes; each update then sets
 * the visibility of VisualRoot and, if shown, moves the hexes and redraws the outline.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>A blueprint on the board: its hexes and an outline. It redraws on every update of its super tile while it is shown.</summary>
public abstract class SuperTileSchemeViewBase(SuperTile superTile) : Component
{
    private const float BoundInset = -0.1f;

    private readonly Dictionary<HexCoord, SuperTileSchemeHexBase> _hexes = [];
    private HexAreaOutlineBase _outline = null!;
    private IDisposable? _updates;

    /// <summary>By local hex.</summary>
    public IReadOnlyDictionary<HexCoord, SuperTileSchemeHexBase> Hexes => _hexes;

    public SceneObject VisualRoot { get; private set; } = null!;

    protected SuperTile SuperTile => superTile;

    protected abstract bool IsShownFor(SuperTileModel model);

    protected abstract SuperTileSchemeHexBase CreateHex(HexCoord local);

    protected abstract HexAreaOutlineBase CreateOutline();

    /// <summary>Overrides call the base first.</summary>
    protected virtual void Redraw(SuperTileModel model)
    {
        // The set of hexes is fixed at wake by local coordinate. Moving or turning the blueprint
        // changes just their world positions.
        foreach ((HexCoord local, SuperTileSchemeHexBase hex) in _hexes)
        {
            hex.Object.Position = model.HexWorldCoords[local].WorldPosition();
            hex.ModelUpdated(model);
        }

        _outline.UpdateFence(new HexStroke(model.WorldArea, BoundInset), model);
    }

    protected override void OnWake()
    {
        VisualRoot = Object.AddChild("Visual");
        _outline = VisualRoot.AddChild("Outline").Add(CreateOutline());
        foreach (HexCoord local in superTile.Model.LocalArea)
            _hexes.Add(local, VisualRoot.AddChild($"Hex {local}").Add(CreateHex(local)));
        // Prepending the current model draws the first state without waiting for a change. That
        // runs the handler during this call, so the outline and hexes have to exist before it.
        _updates = superTile.OnModelUpdatedAsObservable().Prepend(superTile.Model).Subscribe(UpdateFromModel);
    }

    protected override void OnDestroy() => _updates?.Dispose();

    private void UpdateFromModel(SuperTileModel model)
    {
        VisualRoot.SetActive(IsShownFor(model));
        // A hidden view skips the work and keeps its old positions, which the next update that
        // shows it brings up to date.
        if (VisualRoot.ActiveSelf)
            Redraw(model);
    }
}
