/*
 * Shows the progress of a key lock and follows the grid's current tile. Init paints the group's
 * colours and subscribes to the tile, SetCountLabel stores the text it writes so that the label
 * can return to it once the tile is gone, and Release ends the subscription.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>A key lock on the screen: its keys so far, or those that the pending tile would add.</summary>
public sealed class LockWithKeysHexViewItem : HexViewItem, IMaxCountHexViewItem
{
    private IDisposable? _following;
    private string _lastCountLabelText = "";

    public required Label AmountLabel { get; init; }

    public required Image KeyImage { get; init; }

    public required Image BorderImage { get; init; }

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        if (effect is not LockWithKeysEffect padlock)
            return;

        ConfigAssets.Get<ColorsConfig>().Paint(padlock.GetGroupId(), KeyImage, BorderImage);
        AmountLabel.Color = BorderImage.Color;
        // The subscription outlives Init, so without the disposal in Release a pooled item would
        // go on reacting to tiles.
        _following = Runtime.Current.World.Require<GridBehaviour>().CurrentGameHex.Subscribe(tile => OnCurrentGameHexChanged(tile, padlock));
    }

    /// <summary>
    /// With 5 keys required, none collected shows "5" and two show "2/5".
    /// </summary>
    public void SetCountLabel(int amount, int max, int last) =>
        AmountLabel.Text = _lastCountLabelText = amount == 0 ? $"{max}" : $"{amount}/{max}";

    protected override void Release()
    {
        base.Release();
        _following?.Dispose();
    }

    private void OnCurrentGameHexChanged(GameHex? tile, LockWithKeysEffect padlock)
    {
        Model? model = Runtime.Current.World.Require<BoardEffectsManager>().Controller.Value?.Model;
        // The keys are read from the model's cell at the tile's position; if several effects there
        // match the group, the last one counts.
        if (tile == null)
            AmountLabel.Text = _lastCountLabelText;
        else if (model?.GetHex(tile.GridPos)?.Effects.OfType<KeysForLocksEffect>().LastOrDefault(keys => keys.GetGroupId() == padlock.GetGroupId()) is { } found)
            AmountLabel.Text = $"+{found.GetAmount()}";
    }
}
