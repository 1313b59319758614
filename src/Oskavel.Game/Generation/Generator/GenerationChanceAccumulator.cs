using System.Globalization;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Generation.Generator;

/// <summary>
/// The chance of a feature's tile, which grows with every turn that the feature waits. A success uses up all charges. It also
/// keeps a generator for the feature's own choices, which goes on where it stopped when a level is played on.
/// </summary>
public sealed class GenerationChanceAccumulator(string name)
{
    private int _initialSeed;
    private float _baseChance = 0.1f;
    private int _baseCharge;
    private Vec2Int _spawnRange = new(0, 100);

    /// <summary>The turns that it has waited.</summary>
    public int Charge { get; private set; }

    public SeededRandom Random { get; private set; } = new(0);

    /// <summary>
    /// Whether the tile comes now. Below the least charge it never does, from the greatest on it always does.
    /// </summary>
    public bool Check()
    {
        float chance = _baseChance * ((long)_baseCharge + Charge);
        float roll = GlobalRandom.Unit();
        GameDebug.Log(
            $"Gen Chance Accumulator {name} seed: {_initialSeed}. BaseChance: {_baseChance}, BaseCharge: {_baseCharge} "
            + $"Check: resultChance: {chance}, _chanceCounts: {Charge}, roll: {roll}, success: {roll < chance}, _spawnRange: {_spawnRange}");

        bool isSuccess = (roll < chance && Charge >= _spawnRange.X) || Charge >= _spawnRange.Y;
        if (isSuccess)
            ResetCharge();
        else
            IncreaseCharges();
        return isSuccess;
    }

    public void ResetCharge() => Charge = 0;

    public void IncreaseCharges()
    {
        if (Charge < int.MaxValue)
            Charge++;
        GameDebug.Log($"Gen Chance Accumulator {name} increasing charge to {Charge}");
    }

    /// <summary>Makes the next check succeed.</summary>
    public void MaximizeChance() => Charge = int.MaxValue;

    /// <summary>The least and the greatest charge that count.</summary>
    public void SetSpawnRange(Vec2Int range)
    {
        _spawnRange = range;
        GameDebug.Log($"SetSpawnRange: set spawnRange {range}");
    }

    public void Init(float baseChance, int baseCharge, int charge)
    {
        _baseChance = baseChance;
        _baseCharge = baseCharge;
        Charge = charge;
    }

    /// <summary>Begins a level: anew, or as it was saved.</summary>
    /// <param name="startCharge">The charge of a level that begins anew.</param>
    public void InitState(GenerationChanceAccumulatorSerializedData? saved, int initSeed, float baseChance, int baseCharge, int startCharge = 0)
    {
        if (saved == null)
            InitState(initSeed, baseChance, baseCharge, startCharge);
        else
            InitState(saved.Random, initSeed, baseChance, baseCharge, saved.Charge);
    }

    /// <summary>Goes on with a saved level. The seed serves when the generator can't be read.</summary>
    public void InitState(string savedRandom, int fallbackSeed, float baseChance, int baseCharge, int charge)
    {
        GameDebug.Log(
            $"GenerationChanceAccumulator {name} restored. fallbackSeed: {fallbackSeed}, baseChance: {baseChance}, "
            + $"baseCharge: {baseCharge}, charge: {charge}, base64: {savedRandom}, _spawnRange: {_spawnRange}");
        if (string.IsNullOrWhiteSpace(savedRandom))
            GameDebug.LogWarning($"Random accum: {name} base64 is empty!!");
        else
            Random = RandomExt.LoadRandom(savedRandom) ?? new SeededRandom(fallbackSeed);
        Init(baseChance, baseCharge, charge);
    }

    /// <summary>Begins a level anew.</summary>
    public void InitState(int initSeed, float baseChance, int baseCharge, int charge)
    {
        GameDebug.Log(
            $"GenerationChanceAccumulator {name} clean Init, initSeed: {initSeed}, baseChance: {baseChance}, "
            + $"baseCharge: {baseCharge}, charge: {charge}, _spawnRange: {_spawnRange}");
        _initialSeed = initSeed;
        Random = new SeededRandom(initSeed);
        Init(baseChance, baseCharge, charge);
    }

    public string SerializeToString() => RandomExt.Save(Random);

    public GenerationChanceAccumulatorSerializedData ToSerializable() => new(SerializeToString(), Charge);

    /// <summary>The same as two values for a level's custom data. The caller may add its own to the result.</summary>
    public Dictionary<string, string> Export(string randomKey, string chargeKey) => new()
    {
        [randomKey] = SerializeToString(),
        [chargeKey] = Charge.ToString(CultureInfo.InvariantCulture),
    };
}
