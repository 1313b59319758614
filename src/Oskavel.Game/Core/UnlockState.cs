/*
 * Names three unlock states, which UnlockLog records together with a key and a source.
 */
namespace Oskavel.Game.Core;

public enum UnlockState
{
    Locked = 0,
    Unlocked = 1,
    AvailableForAds = 2,
}
