namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>Counts samples in equal buckets between two limits. A sample beyond a limit counts in the bucket at that limit.</summary>
public sealed class HistogramCollector(float min, float max, int bucketCount)
{
    private readonly int[] _buckets = new int[bucketCount];
    private double _sum;
    private int _totalSamples;

    public void AddSample(float value)
    {
        _buckets[(int)Math.Clamp((value - min) / (max - min) * bucketCount, 0, bucketCount - 1)]++;
        _sum += value;
        _totalSamples++;
    }

    /// <summary>Returns 0 without samples.</summary>
    public float GetAverage() => (float)(_sum / Math.Max(_totalSamples, 1));

    /// <summary>The fractions of the samples in so many equal ranges; zeros without samples.</summary>
    public float[] GetHistogram(int bucketsCount)
    {
        float ratio = (float)bucketCount / bucketsCount;
        float[] fractions = new float[Math.Max(bucketsCount, 0)];
        for (int i = 0; i < fractions.Length; i++)
            fractions[i] = (float)_buckets[Edge(i)..Edge(i + 1)].Sum() / Math.Max(_totalSamples, 1);
        return fractions;

        int Edge(int range) => (int)MathF.Round(ratio * range);
    }

    /// <summary>
    /// The lower edge of the first bucket at which the running count exceeds this fraction of the samples. Returns the upper limit
    /// if there is no such bucket.
    /// </summary>
    public float GetQuantile(float p)
    {
        int count = 0;
        for (int i = 0; i < bucketCount; i++)
        {
            count += _buckets[i];
            if (count > _totalSamples * p)
                return min + (max - min) / bucketCount * i;
        }

        return max;
    }
}
