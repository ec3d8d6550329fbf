--[[message
Destroyed cards go to the Graveyard, and some cards bring them back. Such a Special Summon needs no Tribute and does not use up your Normal Summon.
The monster you need is not in a Graveyard yet.
Win before your turn ends.
]]
Debug.SetAIName("Quill")
Debug.ReloadFieldBegin(DUEL_ATTACK_FIRST_TURN, 5)
Debug.SetPlayerInfo(0, 1000, 0, 0)
Debug.SetPlayerInfo(1, 3000, 0, 0)

-- you
Debug.AddCard(83764718, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Whoever Answers First
Debug.AddCard(53129443, 0, 0, LOCATION_HAND, 0, POS_FACEDOWN_DEFENSE) -- Night without Stars
Debug.AddCard(201020, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- Fogbound Heron
Debug.AddCard(201220, 0, 0, LOCATION_GRAVE, 0, POS_FACEUP_ATTACK) -- Weathervane Colossus

-- your opponent
Debug.AddCard(201260, 1, 1, LOCATION_MZONE, 2, POS_FACEUP_ATTACK) -- The Moor, Awake
Debug.AddCard(201100, 1, 1, LOCATION_MZONE, 3, POS_FACEUP_DEFENSE) -- Millstone Sleeper

Debug.ReloadFieldEnd()
Debug.ShowHint("The monster you need is not in a Graveyard yet.")
aux.BeginPuzzle()

--[[
Solution:
Activate Night without Stars.
Bring back The Moor, Awake with Whoever Answers First, and attack.
]]
-- > activate Night without
-- > activate Whoever
-- > choose The Moor
-- > attack with The Moor
