using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Gives several labels one size of letters: the one in which the longest text fits its room.</summary>
public sealed class TextAutoSize : Component
{
    private readonly List<Label> _labels = [];
    private int _currentIndex;

    public enum ResizePattern
    {
        /// <summary>Only what is seen counts for the length of a text.</summary>
        IgnoreRichText = 0,

        AllCharacters = 1,
    }

    public ResizePattern Pattern { get; init; }

    /// <summary>The smallest and the largest letters.</summary>
    public Vec2 Size { get; init; } = new(18, 72);

    /// <summary>Follows texts that change.</summary>
    public bool ExecuteOnUpdate { get; init; } = true;

    public IReadOnlyList<Label> Labels
    {
        get => _labels;
        init => _labels.AddRange(value);
    }

    /// <summary>Text fields take the labels' size, and have no say in it.</summary>
    public IReadOnlyList<TextField> Inputs { get; init; } = [];

    public void AddLabel(Label label)
    {
        _labels.Add(label);
        Execute();
    }

    /// <summary>Drops destroyed labels, and chooses the one that the others follow.</summary>
    public void Execute()
    {
        if (_labels.RemoveAll(static label => !label.Alive()) > 0)
            _currentIndex = 0;
        if (_labels.Count == 0)
            return;

        int longest = 0;
        for (int i = 1; i < _labels.Count; i++)
        {
            if (LengthOf(_labels[i]) > LengthOf(_labels[longest]))
                longest = i;
        }

        if (longest == _currentIndex && _labels[longest].FitsRoom)
            return;

        _labels[_currentIndex].FitsRoom = false;
        _currentIndex = longest;
        Label current = _labels[longest];
        current.MinFontSize = Size.X;
        current.MaxFontSize = Size.Y;
        current.FitsRoom = true;
    }

    protected override void OnFrame()
    {
        if (ExecuteOnUpdate)
            Execute();
        if (_labels.Count == 0)
            return;

        float size = _labels[_currentIndex].FontSize;
        for (int i = 0; i < _labels.Count; i++)
        {
            if (i != _currentIndex)
                (_labels[i].FitsRoom, _labels[i].FontSize) = (false, size);
        }

        for (int i = 0; i < Inputs.Count; i++)
            Inputs[i].Label.FontSize = size;
    }

    private int LengthOf(Label label) => Pattern switch
    {
        ResizePattern.AllCharacters => label.Text.Length,
        ResizePattern.IgnoreRichText => label.Length,
        _ => throw new ArgumentOutOfRangeException(nameof(Pattern), Pattern, null),
    };
}
