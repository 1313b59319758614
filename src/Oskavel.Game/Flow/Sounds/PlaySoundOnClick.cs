using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Gives the button beside it its sound.</summary>
public sealed class PlaySoundOnClick : PlaySoundBase
{
    protected override void OnStart()
    {
        Loop = false;
        Get<Button>()?.Clicked.Subscribe(_ => Play());
    }
}
