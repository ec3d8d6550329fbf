--[[message
A Synchro Monster is summoned from the Extra Deck with a Tuner and other monsters on your field whose Levels add up to its own.
Four and four make eight, and the Graveyard counts.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 400, 0, 0)

-- you
Debug.AddCard(200140, 0, 0, LOCATION_EXTRA, 0, POS_FACEDOWN_DEFENSE) -- Glasswright Colossus, Heart of Sand
Debug.AddCard(200120, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Glasswright Foreman Dorrel
Debug.AddCard(216060, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Glasswright Windowpane Knight
Debug.AddCard(200100, 0, 0, LOCATION_GRAVE, 0, POS_FACEUP_ATTACK) -- Glasswright Apprentice Mirel
Debug.AddCard(200100, 0, 0, LOCATION_GRAVE, 0, POS_FACEUP_ATTACK) -- Glasswright Apprentice Mirel
Debug.AddCard(216000, 0, 0, LOCATION_GRAVE, 0, POS_FACEUP_ATTACK) -- Glasswright Blower
Debug.AddCard(216080, 0, 0, LOCATION_GRAVE, 0, POS_FACEUP_ATTACK) -- Glasswright Bottle Imp

-- your opponent
Debug.AddCard(201240, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- The King under the Causeway

Debug.ReloadFieldEnd()
Debug.ShowHint("Four and four make eight, and the Graveyard counts.")
aux.BeginPuzzle()

--[[
Solution:
Summon Glasswright Foreman Dorrel.
Synchro Summon Glasswright Colossus, Heart of Sand, and attack.
]]
-- > summon Glasswright Foreman
-- > special summon Glasswright Colossus
-- > attack with Glasswright Colossus
