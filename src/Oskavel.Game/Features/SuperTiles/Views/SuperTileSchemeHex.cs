/*
 * Adds a glow and a growing badge to a blueprint's hex when the tile in hand suits it. Two things
 * lead to UpdateHighlight: a model update, which may change the hex's state, and a change of the
 * current tile, followed while the component is enabled. The glow's active flag doubles as the
 * answer of IsHighlighted.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>A hex of a placed blueprint. It lights up, and its badge grows, while the hand's current tile would fill it.</summary>
public sealed class SuperTileSchemeHex(SuperTile superTile, HexCoord localHexCoord) : SuperTileSchemeHexBase(superTile, localHexCoord)
{
    private static readonly Material Invitation = new("Glow", "Hex that the tile would fill") { Color = Color.Parse("FFD966").WithAlpha(0.8f) };

    [Peer] private TilesHand _tilesHand = null!;
    private SceneObject _light = null!;
    private IDisposable? _following;
    private Tween? _growing;

    public bool IsHighlighted => _light.ActiveSelf;

    public override void ModelUpdated(SuperTileModel model)
    {
        // The base refreshes State, which the highlight test reads, so it has to run first.
        base.ModelUpdated(model);
        UpdateHighlight();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _light = Object.AddMesh(BlueprintLooks.Glow, Invitation, castsShadow: false);
        _light.LocalPosition = new Vector3(0, BlueprintLooks.Floor + 0.01f, 0);
    }

    protected override void OnEnable() => _following = _tilesHand.CurrentTile.Subscribe(_ => UpdateHighlight());

    protected override void OnDisable() => _following?.Dispose();

    private void UpdateHighlight()
    {
        // No tile in hand and a special tile both fail the pattern. A hex that is already filled
        // or forbidden stays dark even if the cover matches.
        bool fits = State == SuperTileHexStates.Empty
            && _tilesHand.CurrentTile.Value is { IsSpecial: false } tile
            && tile.HasCompatibleCoverType(CoverType)
            && Board.IsGridPosUnlocked(WorldHexCoord);
        _light.SetActive(fits);
        BadgeRim.Color = fits ? BlueprintLooks.Amber : Theme.Current.Panel.Color;
        // Stops the running tween first, or two would pull the badge's scale towards different
        // sizes when tiles change within a quarter of a second.
        _growing?.Kill();
        _growing = Badge.ScaleTo(fits ? 1.12f : 0.9f, 0.25f).Ease(Ease.OutBack);
    }
}
