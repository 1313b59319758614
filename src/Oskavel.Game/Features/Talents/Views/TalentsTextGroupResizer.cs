/*
 * Puts the labels of the window's talent items into one auto sizer for each text location. On
 * start it subscribes to later additions and then goes through the items already in the list, so
 * both kinds reach the sizers. The subscription ends when the component is destroyed.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Gives the same text of all talents one size of letters.</summary>
public sealed class TalentsTextGroupResizer : Component
{
    private IDisposable? _additions;

    public required TalentsWindow Window { get; init; }

    public required IReadOnlyList<LocationsConfig> LocationsConfigs { get; init; }

    protected override void OnStart()
    {
        _additions = Window.TalentItems.Added.Subscribe(added => Process(added.Value));
        foreach (TalentItem item in Window.TalentItems)
            Process(item);
    }

    protected override void OnDestroy() => _additions?.Dispose();

    private void Process(TalentItem item)
    {
        foreach (LocationsConfig config in LocationsConfigs)
        {
            // An item without a label at this location is skipped.
            if (item.GetLocationLabel(config.Location) is { } label)
                config.AutoSizer.AddLabel(label);
        }
    }

    public sealed record LocationsConfig(TalentItem.TextLocations Location, TextAutoSize AutoSizer);
}
