/*
 * Compares setting a ReactiveValue that has ten subscribers with calling the same ten delegates in
 * a loop. Subscribe hands each delegate to both sides, so the work per call is equal and the
 * difference is the cost of the reactive value.
 */
using BenchmarkDotNet.Attributes;
using Oskavel.Engine.Streams;

namespace Oskavel.Bench;

/// <summary>Setting a reactive value with ten subscribers, beside ten plain delegate calls.</summary>
[MemoryDiagnoser]
public class StreamsReactiveValue
{
    private readonly ReactiveValue<int> _value = new();
    private readonly Action<int>[] _delegates = new Action<int>[10];
    /// <summary>
    /// Both benchmarks raise it before use, so that SetValue assigns a number other than the last
    /// one.
    /// </summary>
    private int _next;

    public int Sum { get; private set; }

    [GlobalSetup]
    public void Subscribe()
    {
        for (int i = 0; i < _delegates.Length; i++)
        {
            _delegates[i] = value => Sum += value;
            _value.Subscribe(_delegates[i]);
        }
    }

    [Benchmark(Baseline = true)]
    public void TenDelegateCalls()
    {
        _next++;
        foreach (Action<int> call in _delegates)
            call(_next);
    }

    [Benchmark]
    public void SetValue() => _value.Value = ++_next;
}
