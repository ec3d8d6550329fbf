--[[message
Pendulum Monsters can be activated from your hand as Scales, one at each end of your back row. Once a turn the Scales then offer a Pendulum Summon: all monsters in your hand whose Levels lie between the numbers of the two Scales, at once and without Tributes. A card's number stands beside its diamond.
Levels 4 and 8 have to lie between your numbers.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 4800, 0, 0)

-- you
Debug.AddCard(213000, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Starwright Apprentice on the Third Rung
Debug.AddCard(96073342, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Auralith with a Bar's Rest
Debug.AddCard(213120, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Starwright's Cat on the Ridgepole
Debug.AddCard(201260, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- The Moor, Awake

Debug.ReloadFieldEnd()
Debug.ShowHint("Levels 4 and 8 have to lie between your numbers.")
aux.BeginPuzzle()

--[[
Solution:
Activate Starwright Apprentice on the Third Rung and Starwright's Cat on the Ridgepole as Scales.
Pendulum Summon The Moor, Awake and Auralith with a Bar's Rest, and attack with both.
]]
-- > activate Starwright Apprentice
-- > activate Starwright's Cat
-- > special summon Starwright
-- > choose The Moor; Auralith with
-- > attack with The Moor
-- > attack with Auralith with
