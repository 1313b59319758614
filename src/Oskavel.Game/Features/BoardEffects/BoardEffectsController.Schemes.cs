using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Effects that ride on a tile: shown around it while it is pending, and dropped when it is placed.</summary>
public sealed partial class BoardEffectsController
{
    /// <summary>A copy of the pending tile's scheme, because the board keeps and changes the effects that it is given.</summary>
    private Scheme? _currentScheme;

    /// <summary>The first turns of the first level stay plain.</summary>
    public void AddSchemeToHandTile(HexCoverData coverData)
    {
        if (_config.EnableTileSchemes && _gameManager.Session.Value is not { Id: 0, Turn.Value: <= 1 })
            AddSchemeToTile(coverData);
    }

    /// <summary>Draws a scheme for a tile that has no scheme yet.</summary>
    public void AddSchemeToTile(HexCoverData hexCoverData)
    {
        List<BoardEffectsConfig.TileScheme>? schemes = hexCoverData.TileType switch
        {
            CoverRarityTypes.Common => _config.CommonTileSchemes,
            CoverRarityTypes.Unique => _config.UniqTileSchemes,
            CoverRarityTypes.Production => _config.FactoryTileSchemes,
            _ => null,
        };
        if (hexCoverData.BoardEffectsScheme == null && schemes.RandomElement() is { } scheme)
            hexCoverData.AddBoardEffects(scheme.Hexes);
    }

    /// <summary>Puts the effects of a scheme on the cells that it covers, as placing effects.</summary>
    public void TryScheme(Scheme scheme, HexCoord originCoord, int sextantRot)
    {
        foreach ((HexCoord target, Hex source) in TargetsOf(scheme, originCoord, sextantRot))
        {
            foreach (EffectBase effect in source.Effects)
                Model.TryEffect(target, effect);
            if (_grid.IsGameHexExists(target))
                Model.GetHex(target)?.SetState(Hex.States.OnTop);
        }
    }

    /// <param name="isRotation">The scheme stays the current one, to be shown again.</param>
    public void CancelScheme(Scheme scheme, HexCoord originCoord, int sextantRot, bool isRotation)
    {
        foreach ((HexCoord target, Hex source) in TargetsOf(scheme, originCoord, sextantRot))
        {
            foreach (EffectBase effect in source.Effects)
                Model.CancelPlacingEffect(target, effect);
            Model.GetHex(target)?.SetState(Hex.States.Normal);
        }

        if (!isRotation)
            _currentScheme = null;
    }

    /// <summary>Drops the placing effects of a scheme. Those that fall on a tile are paid at once.</summary>
    public void ApplylScheme(Scheme scheme, HexCoord originCoord, int sextantRot)
    {
        foreach ((HexCoord target, _) in TargetsOf(scheme, originCoord, sextantRot))
        {
            if (Model.GetHex(target) is not { } hex)
                continue;

            hex.ApplyPlacingEffects();
            if (_grid.IsGameHexExists(target))
                CollectEffects(target);
            else if (hex.IsLocked || hex.HasEffect(EffectTypes.KeysForLocks))
                TryRemoveBoundHex(target);
        }
    }

    private static IEnumerable<BoardUpdateData> TargetsOf(Scheme scheme, HexCoord originCoord, int sextantRot) => scheme.EffectHexes
        .Where(source => source.Effects.Count > 0)
        .Select(source => new BoardUpdateData(originCoord + source.HexCoord.RotateAround(HexCoord.Zero, sextantRot), source));

    private void ShowScheme(GameHex tile)
    {
        if (tile.OriginalHexCoverData?.BoardEffectsScheme is not { } scheme)
            return;

        _currentScheme = new Scheme(scheme.EffectHexes.Select(hex => new Hex(hex)));
        TryScheme(_currentScheme, tile.GridPos, tile.SextantRotation.Value);
    }

    private void TurnScheme(GameHexRotateData turn)
    {
        if (_currentScheme == null)
            return;

        CancelScheme(_currentScheme, turn.HexCoord, turn.PrevSextantRotation, isRotation: true);
        TryScheme(_currentScheme, turn.HexCoord, turn.SextantRotation);
    }
}
