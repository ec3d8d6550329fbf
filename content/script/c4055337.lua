-- Dirgewright Sleepwalker
local s, id = GetID()

function s.filter(m) return aux.IsDirgewrightMonster(m) and not m:IsCode(id) end

function s.operation(e, p)
  if aux.SendFromDeck(p, s.filter) then aux.Change(e:GetTargets(), EFFECT_ADD_ATTACK, 500) end
end

function s.initial_effect(c)
  aux.AddDirgeFromGrave(c, {target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP), operation = s.operation}, aux.SendsFromDeck(s.filter))
end
