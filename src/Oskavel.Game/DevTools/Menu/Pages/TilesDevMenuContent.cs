/*
 * Builds a two-part tile around a chosen cover and hands it to the player's hand. The page follows
 * the running session's biome: each change reloads the covers, corrects the selection and
 * refreshes the list. A click on the button looks up the session and the hand, lays the main cover
 * on some sides of the hex and fills the remaining sides with a cover of another type. If any step
 * yields null, no tile is added.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Puts any cover template of the level's biome at the head of the hand, as a tile. The count of tiles left stays as it is.</summary>
public sealed class TilesDevMenuContent : DevMenuContent
{
    private const string TabName = "Game/AddTile";
    private const int HighestFillerLevel = 10;

    private IReadOnlyList<ITemplate<Cover>> _availableCovers = [];
    /// <summary>
    /// Index into _availableCovers, shared by the selector's callback and AddSelectedTile.
    /// </summary>
    private int _selectedTileIndex;
    private DevMenuListSelector _selector = null!;
    private GameManager _gameManager = null!;
    private CoversManager _coversManager = null!;

    public override void AddContent()
    {
        // The options are read through a delegate, so a replaced _availableCovers shows up at the
        // next refresh.
        _selector = _devMenu.CreateListSelector(
            "Tile type", () => [.. _availableCovers.Select(static template => template.Name)], _selectedTileIndex, index => _selectedTileIndex = index, TabName);
        _devMenu.CreateButton("Add tile", AddSelectedTile, TabName);
        // No session becomes a null biome, and Switch drops the biome stream of the previous
        // session. The subscription comes after the selector is made, because UpdateTilesList uses
        // it and may be called at once.
        _gameManager.Session
            .Select(static session => session?.Biome.Select(static biome => (BiomeTypes?)biome) ?? Observable.Return<BiomeTypes?>(null))
            .Switch()
            .Subscribe(UpdateTilesList)
            .AddTo(_compositeDisposable);
    }

    protected override void OnInit()
    {
        _gameManager = Require<GameManager>();
        _coversManager = Require<CoversManager>();
    }

    private static CoverElement CreateCoverElement(byte pattern, BiomeTypes biomeType, CoverTypes coverType, Cover cover)
    {
        // Called for the rotation that turns the cover's own pattern onto the wanted one; the
        // result itself is not looked at here.
        HexExt.IsPatternsMatch(pattern, cover.GetPattern(), out int rotation);
        return new CoverElement
        {
            BiomeType = biomeType,
            CoverType = coverType,
            Pattern = pattern,
            CoverName = cover.GroupName,
            ShapeType = cover.ShapeType,
            Level = cover.Level,
            Rotation = rotation,
        };
    }

    /// <summary>
    /// Picks a type other than the main one: at random from the rule's types if it has weights,
    /// otherwise Forest beside Field and Field beside everything else.
    /// </summary>
    private static CoverTypes ChooseFiller(GenerationRule rule, CoverTypes main) =>
        rule.TypesWeights.Count > 0 ? rule.GetCoversList().FindAll(cover => cover != main).RandomElement()
        : main == CoverTypes.Field ? CoverTypes.Forest
        : CoverTypes.Field;

    /// <param name="biome">Null outside a level.</param>
    private void UpdateTilesList(BiomeTypes? biome)
    {
        _availableCovers = biome == null ? [] : _coversManager.GetCovers(biome.Value);
        // Keeps the index within the new list: 7 becomes 4 when there are five covers. An empty
        // list leaves it alone, so the choice outlasts the time between levels.
        if (_availableCovers.Count > 0)
            _selectedTileIndex = Math.Min(_selectedTileIndex, _availableCovers.Count - 1);
        _selector.Select(_selectedTileIndex);
        _selector.Refresh();
    }

    private void AddSelectedTile()
    {
        // The hand is searched for even while inactive. The check for covers must come before the
        // index is used, as the list is empty outside a level.
        if (FindSession() is { } session
            && _availableCovers.Count > 0
            && FindObjectOfType<TilesHand>(includeInactive: true) is { } hand
            && Generate(session, _availableCovers[_selectedTileIndex].Prototype) is { } tile)
            hand.AddTileToHead(tile);
    }

    /// <summary>Null when no template fits the sides that the main cover leaves.</summary>
    private HexCoverData? Generate(Session session, Cover mainCover)
    {
        BiomeTypes biome = session.Biome.Value;

        // The sides of a template need not lie together.
        byte pattern = HexExt.GetBytePattern(mainCover.SegCount);
        // The pattern made from the segment count alone is used only if the template can be
        // rotated onto it; otherwise the template's own pattern is taken.
        if (!HexExt.IsPatternsMatch(pattern, mainCover.GetPattern(), out _))
            pattern = mainCover.GetPattern();

        List<CoverElement> elements = [CreateCoverElement(pattern, biome, mainCover.CoverType, mainCover)];
        // The complement is computed as an int, so the mask and the cast cut it down to the sides
        // still free. Zero means that the main cover takes them all and needs no filler.
        if ((byte)(~pattern & HexExt.FullPattern) is not 0 and byte rest)
        {
            CoverTypes cover = ChooseFiller(session.GenerationRule, mainCover.CoverType);
            // The filler has to match exactly the pattern of the free sides, with a level from 0
            // to HighestFillerLevel.
            ITemplate<Cover>? filler = _coversManager.GetCoverByPattern(
                biome, cover, CoverRarityTypes.Common, rest, 0, HighestFillerLevel, mainCover.ShapeType, isBaseShape: false);
            if (filler == null)
                return null;
            elements.Add(CreateCoverElement(rest, biome, cover, filler.Prototype));
        }

        return new HexCoverData(biome, CoverRarityTypes.Common, mainCover.ShapeType, elements);
    }
}
