using Oskavel.Engine.Scenes;

namespace Oskavel.Game.DevTools.Menu.Popups;

/// <summary>The popups that the manager shows by their type. Callers bring the templates of all others.</summary>
public sealed class DevPopupManagerConfig
{
    public IReadOnlyList<ITemplate<DevPopupBase>> Popups { get; init; } = [DevPopupBase.TemplateOf<DevCommonPopup>()];

    /// <summary>The first template of that type, or null.</summary>
    public ITemplate<T>? GetPopup<T>()
        where T : DevPopupBase => Popups.OfType<ITemplate<T>>().FirstOrDefault();
}
