-- She Who Read First
local s = GetID()

function s.attributes(cards)
  local all, count = 0, 0
  for m in cards:Each() do
    if all & m:GetAttribute() == 0 then count = count + 1 end
    all = all | m:GetAttribute()
  end
  return count
end

-- Two of one attribute make a set hopeless; without saying so, every subset of the graveyard would be tried.
function s.areFive(chosen)
  local count = s.attributes(chosen)
  return count == 5, count < #chosen
end

function s.isRead(m) return m:IsMonster() and m:IsAbleToRemove() end

function s.strength(self)
  return 1000 * s.attributes(Duel.Find(function(m) return m:IsFaceup() and m:IsMonster() end, self:GetControler(), LOCATION_REMOVED))
end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND,
    condition = function(_, p) return s.attributes(Duel.Find(s.isRead, p, LOCATION_GRAVE)) >= 5 end,
    cost = function(_, p)
      local read = aux.ChooseSet(p, Duel.Find(s.isRead, p, LOCATION_GRAVE), 5, s.areFive, SELECT_BANISH, false, 5)
      if not read then return false end
      Duel.Banish(read)
    end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_BASE_ATTACK, value = s.strength})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_BASE_DEFENSE, value = s.strength})
end
