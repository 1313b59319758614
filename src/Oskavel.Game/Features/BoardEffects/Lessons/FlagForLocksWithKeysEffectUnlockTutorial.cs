using System.Numerics;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows the first area that keys have opened.</summary>
public sealed class FlagForLocksWithKeysEffectUnlockTutorial() : FlagUnlockTutorial<FlagForLocksEffect>("tutorial_effects_key_area_open")
{
    protected override Vector3 GetAreaCenter(FlagForLocksEffect flag) => flag.AreaCenter;
}
