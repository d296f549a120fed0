namespace Orvane;

/// <summary>
/// Sample data for one template, so that it can be looked at alone: in a window, in a picture or in a test. A class
/// here is found by itself; it needs nothing but a constructor without parameters.
/// </summary>
public interface IStageFiller
{
    /// <summary>The template's name, without its folder: "Main_Quit_Dialog".</summary>
    string Template { get; }

    /// <summary>Some fill a whole family of templates.</summary>
    bool Suits(string template) => Template == template;

    /// <summary>Before the template is copied: sets up what its components ask for when they come to life.</summary>
    void Prepare() { }

    /// <summary>After it: opens a dialog with its parameters, fills lists, starts effects.</summary>
    void Fill(SceneObject shown) { }
}
