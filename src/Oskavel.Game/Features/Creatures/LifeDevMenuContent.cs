/*
 * Adds a developer page that sets creature unlocks by hand: it offers the life id and cover of
 * each spawn setting, and writes the chosen state to GameModel under that id.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Creatures;

public sealed class LifeDevMenuContent : DevMenuContent
{
    public override void AddContent() => new GalleryUnlockControls(
            static biome => biome.LifeConfig.SpawnSettings.Select(static kind => (kind.LifeId, (CoverTypes?)kind.CoverType)),
            static (id, state) => GameModel.SetUnlock(id, state, "DevMenu Life"))
        .AddTo(_devMenu, "Features/Life", "Uniq Tile Id");
}
