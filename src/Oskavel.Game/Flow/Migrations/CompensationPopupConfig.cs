using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Migrations;

public sealed class CompensationPopupConfig
{
    /// <summary>The icon of each resource. One that is not listed is shown without an icon.</summary>
    public Dictionary<GameResourceTypes, string> Icons { get; } = [];
}
