/*
 * Starts when a placed tile, a finished super tile or another caller asks for a throw, and ends
 * when the effects lie on the board model. The TryToThrow methods choose a layout and pass it to
 * ThrowHexes, which picks the target cells and hands the effects one by one to ThrowEffect. That
 * starts a timer per effect, and ApplyThrowingEffect lands it when the timer fires. Until then the
 * effect exists in _flyingEffects alone, so saving and clearing a level must deal with that list
 * as well as with the model.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Landmarks, finished super tiles and one booster throw effects onto the empty cells around them.</summary>
public sealed partial class BoardEffectsController
{
    /// <summary>
    /// Effects under way. ThrowEffect adds, ApplyThrowingEffect removes, ClearAllThrowingEffects
    /// drops the rest, and AddFlyingEffects reads them for a save.
    /// </summary>
    private readonly List<FlyingEffectData> _flyingEffects = [];
    private readonly EventStream<ThrownEffect> _onEffectThrown = new();

    private ThrowingSettings ThrowingSettings => _config.ThrowingConfig.GetSettings();

    /// <summary>
    /// Built anew at each use with the current settings. It gets IsTaken as a function, so a search
    /// asks about the board as it is at that moment.
    /// </summary>
    private ThrowingTargets Targets => new(_grid, ThrowingSettings, IsTaken);

    /// <summary>Raised when an effect sets off, for the view that shows its flight.</summary>
    public Observable<ThrownEffect> OnEffectThrownAsObservable() => _onEffectThrown;

    /// <summary>
    /// OnTilePlaced calls this as its last step. A tile that matches neither case throws nothing,
    /// and neither does a solid tile whose cover has no booster handler, because the null passes
    /// through to the private ThrowHexes, which ignores it.
    /// </summary>
    public void TryToThrow(GameHex gameHex)
    {
        switch (gameHex.OriginalHexCoverData)
        {
            case { TileType: CoverRarityTypes.Common, Elements.Count: 1 } solid:
                var booster = _boosterManager.GetBonusHandler<SolidTilePlaceModificatorBoosterHandler>(solid.GetMainCoverType());
                TryToThrowBooster(gameHex.GridPos, booster?.GetThrowSettings().RandomElementByIntWeight());
                break;
            case { TileType: CoverRarityTypes.Unique } landmark when _config.EnableUniqTileEffectsTrow:
                TryToThrowUniq(gameHex.GridPos, landmark.GetCoverUnlockKey());
                break;
        }
    }

    public void TryToThrowBooster(HexCoord hexCoord, SaveDataWeighted? data) => ThrowHexes(hexCoord, data, "booster");

    /// <summary>
    /// A blank key throws nothing, while a key without a layout of its own gets the fallback
    /// layout.
    /// </summary>
    public void TryToThrowUniq(HexCoord hexCoord, string? uniqKey)
    {
        if (string.IsNullOrWhiteSpace(uniqKey))
            return;

        IThrownLayout? item = ThrowingSettings.GetThrowingPredefinedUniqItem(uniqKey);
        ThrowHexes(hexCoord, item ?? ThrowingSettings.GetThrowingFallbackUniqItem(), "unique");
    }

    /// <summary>
    /// Predefined mode throws one layout found by id, or the fallback. Size-based mode computes
    /// rewards from the number of cells in the blueprint. Any other mode, or an id without a
    /// blueprint in size-based mode, throws nothing.
    /// </summary>
    public void TryToThrowSuper(HexCoord hexCoord, string? superId)
    {
        const string SourceName = "superTile";
        if (string.IsNullOrWhiteSpace(superId))
            return;

        ThrowingSettings settings = ThrowingSettings;
        if (settings.SuperThrowMode == SuperThrowingModes.Predefined)
        {
            IThrownLayout? item = settings.GetThrowingPredefinesSuperItem(superId);
            ThrowHexes(hexCoord, item ?? settings.GetThrowingFallbackSuperItem(), SourceName);
        }
        else if (settings.SuperThrowMode == SuperThrowingModes.SizeBased && _superTilesManager.GetSuperTileConfig(superId) is { } blueprint)
        {
            // EffectOf gives null for an unsupported reward and OfType drops it, so the other
            // rewards still fly. Each reward is thrown as a layout of one cell, so three rewards
            // make three separate searches for a target.
            foreach (EffectBase effect in settings.CalculateSuperTileRewards(blueprint.HexScheme.Count).Select(EffectOf).OfType<EffectBase>())
                ThrowHexes(hexCoord, [new Hex(HexCoord.Zero, effect)], SourceName, lockScheme: false);
        }
    }

    /// <param name="sourceName">What throws, for analytics.</param>
    /// <param name="lockScheme">The cells keep their places to each other; otherwise they are scattered.</param>
    public void ThrowHexes(HexCoord sourceHexCoord, IReadOnlyList<Hex> effectHexes, string sourceName, bool lockScheme)
    {
        if (effectHexes.Count == 0)
            return;

        List<HexCoord> positions = lockScheme
            ? Targets.GetLockedThrowingPositions(sourceHexCoord, effectHexes, GlobalRandom.Range(0, 6))
            : Targets.GetRandomThrowingPositions(sourceHexCoord, effectHexes.Count);
        _landInView.Show(positions);
        // Zip stops at the shorter list: with three cells and two positions found, the third cell
        // is not thrown and not reported to analytics.
        foreach ((Hex hex, HexCoord position) in effectHexes.Zip(positions))
        {
            // Effects of one cell share a target, but each has its own flight and random duration,
            // so they can land at different times.
            foreach (EffectBase effect in hex.Effects)
            {
                ThrowEffect(effect, sourceHexCoord, position);
                AnalyticsManager.Instance.TrackModifierAvailable(sourceName, GetEffectAmount(effect), effect.EffectType.ToString());
            }
        }
    }

    /// <summary>A clone of the effect lands after a random time.</summary>
    public void ThrowEffect(EffectBase effect, HexCoord source, HexCoord target)
    {
        float duration = GlobalRandom.Range(ThrowingSettings.ThrowDurationRange.X, ThrowingSettings.ThrowDurationRange.Y);
        // The clone keeps the thrown effect apart from the layout in the settings. The board can
        // merge other effects into the one it holds, which would otherwise change what later
        // throws give.
        var flight = new FlyingEffectData(effect.Clone(), target);
        flight.Timer = Runtime.Current.Timers.After(duration, () => ApplyThrowingEffect(flight));
        _flyingEffects.Add(flight);
        _onEffectThrown.Raise(new ThrownEffect(source, target, duration));
    }

    /// <summary>
    /// Effects in flight are dropped, not landed. The timers must be disposed before the list is
    /// cleared, as the list is what leads to them.
    /// </summary>
    public void ClearAllThrowingEffects()
    {
        foreach (FlyingEffectData flight in _flyingEffects)
            flight.Timer?.Dispose();
        _flyingEffects.Clear();
    }

    private static EffectBase? EffectOf(SuperTileReward reward)
    {
        switch (reward.RewardType)
        {
            case SuperTileRewardType.Score:
                return new ScoreAddEffect(reward.Amount);
            case SuperTileRewardType.Tile:
                return new TilesAddEffect(reward.Amount);
            default:
                Log.Error($"Super tile throwing reward type {reward.RewardType} is not supported.");
                return null;
        }
    }

    private void ThrowHexes(HexCoord source, IThrownLayout? layout, string sourceName)
    {
        if (layout?.Data is { } data)
            ThrowHexes(source, data.Hexes, sourceName, layout.LockScheme);
    }

    /// <summary>
    /// A place is taken by a hex of the grid or by a super tile that covers it.
    /// </summary>
    private bool IsTaken(HexCoord place) => _grid.IsAnyHexExists(place) || _superTilesManager.GetSuperTileInWorldCoord(place) != null;

    private void ApplyThrowingEffect(FlyingEffectData flight)
    {
        // A landed effect must leave the list, or a save would hold it twice: once from the model
        // and once from AddFlyingEffects.
        _flyingEffects.Remove(flight);
        // The target was chosen at the throw, and the board may have changed during the flight, so
        // a free place is sought again around it.
        HexCoord place = Targets.FindFreeHexNearGivenHex(flight.TargetHexCoord);
        Model.CreateEffect(place, flight.Effect);
        if (flight.Effect is ILockBoardEffect)
            TryRemoveBoundHex(place);
        SoundManager.Instance.PlaySound(_config.PlacedEffectSound);
    }

    /// <summary>A level that is saved while effects fly holds them as if they had landed.</summary>
    private void AddFlyingEffects(SaveData saved)
    {
        // The cells added here, which the search below treats as taken. If two effects fly to the
        // same free place P, the first gets a new cell at P and the second has to look further,
        // though neither is on the board yet.
        Dictionary<HexCoord, Hex> cells = [];
        foreach (FlyingEffectData flight in _flyingEffects)
        {
            var targets = new ThrowingTargets(_grid, ThrowingSettings, place => IsTaken(place) || cells.ContainsKey(place));
            HexCoord landing = targets.FindFreeHexNearGivenHex(flight.TargetHexCoord);
            Hex? cell = saved.Hexes.Find(hex => hex.HexCoord == landing);
            if (cell == null)
                saved.Hexes.Add(cell = cells[landing] = new Hex(landing));
            // The flight goes on after the save and will land its own effect, so the save gets a
            // clone.
            cell.AddEffect(flight.Effect.Clone());
        }
    }

    /// <summary>
    /// A plain class, so that removing a flight from the list compares references and two flights
    /// with equal contents stay distinct. Timer is set after construction because its callback
    /// needs the flight.
    /// </summary>
    private sealed class FlyingEffectData(EffectBase effect, HexCoord targetHexCoord)
    {
        public EffectBase Effect => effect;
        public HexCoord TargetHexCoord => targetHexCoord;
        public IDisposable? Timer { get; set; }
    }
}
