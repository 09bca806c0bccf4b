Noxa.Logger.Log("Quillmere Tales");
