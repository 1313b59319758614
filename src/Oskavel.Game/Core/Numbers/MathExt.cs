using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Core.Numbers;

/// <summary>Counting, chances, angles and directions that many features share.</summary>
public static partial class MathExt
{
    private const float CentimetresPerInch = 2.54f;

    /// <summary>The index wrapped into [0, cycle), also when it is negative.</summary>
    public static int NormalizeCycledIndex(int index, int cycle)
    {
        int remainder = index % cycle;
        return remainder < 0 ? remainder + cycle : remainder;
    }

    /// <summary>Picks a random index by weight; 0 when all weights are 0.</summary>
    public static int GetRandomWeightedItemIndex(IReadOnlyList<int> weights) =>
        Math.Max(0, WeightedPick.DrawIndex([.. weights]));

    /// <summary>The length of so many pixels on the player's screen, in centimetres.</summary>
    public static float ScreenPointsToRealScreenLength(float screenPoints) =>
        screenPoints / Runtime.Current.Screen.Dpi * CentimetresPerInch;

    /// <inheritdoc cref="ScreenPointsToRealScreenLength"/>
    public static float ScreenPointsToRealScreenLenght(float screenPoints) => ScreenPointsToRealScreenLength(screenPoints);

    /// <summary>The speed that covers the distance within a time, clamped between two limits.</summary>
    public static float CalculateSpeedToImpact(float t, float u1, float distDelta, float minSpeed, float maxSpeed) =>
        MathF.Max(minSpeed, MathF.Min((t * u1 - distDelta) / t, maxSpeed));

    public static int SetBit(int destInt, int bitIndex, bool isSet) =>
        isSet ? destInt | 1 << bitIndex : destInt & ~(1 << bitIndex);

    public static bool IsBitSet(int b, int pos) => (b >> pos & 1) != 0;

    /// <summary>A random vector of length 1.</summary>
    public static Vector2 RandomDirectionOnPlane()
    {
        Vector2 point = GlobalRandom.InsideUnitDisc();
        return point.Length() <= 1e-5f ? Vector2.UnitX : Vector2.Normalize(point);
    }

    /// <summary>
    /// How far matches have come along steps of the given sizes: the step they are in, the matches that count, how many
    /// of them lie in this step, and its size.
    /// </summary>
    public static void CalculateLevelProgress(
        int matchCount,
        int startProgress,
        IReadOnlyList<int>? levelProgression,
        out int level,
        out int cleanProgress,
        out int curLevelProgress,
        out int targetLevelProgress)
    {
        level = cleanProgress = curLevelProgress = targetLevelProgress = 0;
        if (levelProgression is not { Count: > 0 })
            return;

        int left = cleanProgress = matchCount - startProgress;
        for (int i = 0; i < levelProgression.Count; i++)
        {
            level = i;
            targetLevelProgress = levelProgression[i];
            if (left < targetLevelProgress)
            {
                curLevelProgress = left;
                return;
            }

            left -= targetLevelProgress;
        }
    }

    /// <summary>A share from 0 to 1 as whole percent, rounded up.</summary>
    public static int ConvertToIntPercent(float percent) => (int)MathF.Ceiling(Math.Clamp(percent, 0f, 1f) * 100f);

    /// <summary>The percentage of two integers, without rounding error: 30 of 100 is 30. A whole of 0 gives 100.</summary>
    public static int ConvertToIntPercent(int part, int whole) =>
        whole <= 0 ? 100 : (int)Math.Clamp((part * 100L + whole - 1) / whole, 0, 100);

    /// <summary>1 × 2 × … × n, for n from 1.</summary>
    public static int Factorial(int n)
    {
        int product = 1;
        for (int i = 2; i <= n; i++)
            product *= i;
        return product;
    }
}
