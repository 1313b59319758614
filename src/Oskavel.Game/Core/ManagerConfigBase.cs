using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Core;

/// <summary>
/// What authors set for a manager, read from <c>content/config/</c> (<see cref="ConfigAssets"/>). A value that also has a remote
/// setting says so in its getter: the remote one wins.
/// </summary>
public abstract class ManagerConfigBase
{
    /// <inheritdoc cref="QuendleExt.Remote"/>
    protected static QuendleGameConfig? Remote => QuendleExt.Remote;
}
