using Oskavel.Engine.App;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>What a point on its way brings: a share of an amount, and its arrival.</summary>
internal sealed class MovingPoint(int share, Action<int>? collect, Action? landed)
{
    private bool _hasLanded;

    /// <summary>It has paid.</summary>
    public event Action? Landed;

    /// <summary>Pays the share, once. False when there is nothing to pay, now or any more.</summary>
    public bool Land()
    {
        if (_hasLanded)
            return false;

        _hasLanded = true;
        if (share >= 1)
            Call(() => collect?.Invoke(share));
        Call(landed);
        Call(Landed);
        return share >= 1;
    }

    // A counter that fails must not cost the player the other shares.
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
