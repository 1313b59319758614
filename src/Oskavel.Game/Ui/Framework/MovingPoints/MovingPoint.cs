using Oskavel.Engine.App;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>The payload of a flying point: its share of an amount and its arrival callback.</summary>
internal sealed class MovingPoint(int share, Action<int>? collect, Action? landed)
{
    private bool _hasLanded;

    /// <summary>Pays the share, once. Returns false if there is nothing to pay or it is already paid.</summary>
    public bool Land()
    {
        if (_hasLanded)
            return false;

        _hasLanded = true;
        if (share >= 1)
            Call(() => collect?.Invoke(share));
        Call(landed);
        return share >= 1;
    }

    // An exception in one callback must not lose the other shares.
    private static void Call(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
