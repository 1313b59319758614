using Oskavel.Engine.Streams;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Skills;

/// <summary>
/// The charges from the shop and from chests, where every level has charges of its own. They last from level to level, and are
/// used after the level's own.
/// </summary>
public static class SpareCharges
{
    public static ReadOnlyReactiveValue<int> Of(SkillTypes type) => GameModel.GetIntParam(KeyOf(type), 0);

    public static void Change(SkillTypes type, int delta) =>
        GameModel.SetIntParam(KeyOf(type), (int)Math.Clamp((long)Of(type).Value + delta, 0, int.MaxValue));

    private static string KeyOf(SkillTypes type) => $"{type}SpareCharges";
}
