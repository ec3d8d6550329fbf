-- Refolded along Old Lines
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    cost = {
      can = aux.Exists(function(m) return m:IsFaceup() and m:IsRace(RACE_DRAGON) end, LOCATION_MZONE),
      act = function(e, p)
        local folded = Duel.Select(SELECT_TO_GRAVE, p, function(m) return m:IsFaceup() and m:IsRace(RACE_DRAGON) end, LOCATION_MZONE, 0)
        e:SetLabel(folded:First():GetCode())
        Duel.SendToGrave(folded)
      end,
    },
    possible = aux.Exists(function(m) return m:IsMonster() and m:IsRace(RACE_DRAGON) end, LOCATION_HAND | LOCATION_GRAVE),
    operation = function(e, p)
      local old = e:GetLabel()
      aux.SummonFrom(p, function(m) return m:IsRace(RACE_DRAGON) and not m:IsCode(old) end, LOCATION_HAND | LOCATION_GRAVE)
    end,
  })
end
