-- Hexwork Unpicking
local s = GetID()

function s.targets(p) return aux.Target(nil, 0, LOCATION_SPELLTRAP, 1, #Duel.Find(aux.IsFaceupHexwork, p, LOCATION_MZONE), SELECT_DESTROY) end

function s.initial_effect(c)
  local unpick = aux.Destroys(nil, 0, LOCATION_SPELLTRAP)
  unpick.possible = aux.Exists(aux.IsFaceupHexwork, LOCATION_MZONE)
  unpick.target.act = function(e, p) s.targets(p).act(e, p) end
  aux.AddHexworkSpell(c, unpick)
end
