using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Monetization;
using R3;

namespace Oskavel.Game.Features.Construction;

/// <summary>Sells each blueprint that a level's covers can fill, locked or not. The prices are drawn for each session and are not saved.</summary>
public sealed class ConstructionManager : ToggleManagerBase<ConstructionManagerConfig>
{
    private const string Placement = "ConstructionManager";
    private const int LeastCost = 50, MostCost = 299;

    private readonly ReactiveValue<IReadOnlyList<SuperTileSlot>> _slots = new([]);
    [Peer] private GameManager _gameManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private SuperTilesManager _superTilesManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private SaveManager _saveManager = null!;

    /// <summary>Empty without a session, and while this feature or the super tiles are switched off.</summary>
    public ReadOnlyReactiveValue<IReadOnlyList<SuperTileSlot>> Slots => _slots;

    /// <summary>Pays, and makes a super-part tile of the slot's blueprint the next tile. A slot can be bought again.</summary>
    public bool TryBuy(SuperTileSlot slot)
    {
        if (_gameManager.Session.Value is not { } session || !_slots.Value.Contains(slot)
            || !_monetizationManager.TryToPay(GameResourceTypes.Soft, slot.Cost, Placement))
        {
            return false;
        }

        _gameManager.GiveTileToHead(_superTilesManager.GenerateSuperSchemeHolderByConfig(slot.Config, session.Biome.Value), Placement);
        _saveManager.SaveInBackground(); // The payment is stored now, so a kill must not lose the tile.
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _gameManager.Session.CombineLatest(_superTilesManager.IsEnabledReactiveProperty, static (session, canBuild) => canBuild ? session : null)
            .Subscribe(session => _slots.Value = session == null ? [] : CreateSlots(session))
            .AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        base.OnManagerDisabled();
        if (!IsDestroyed)
            _slots.Value = [];
    }

    private List<SuperTileSlot> CreateSlots(Session session) =>
    [
        .. (_coversManager.GetSuperTilesConfig(session.Biome.Value)?.GetSuperTileByCoverTypes(session.GenerationRule.GetCoversList()) ?? [])
            .Select(config => new SuperTileSlot(config, GlobalRandom.Range(LeastCost, MostCost + 1))),
    ];
}
